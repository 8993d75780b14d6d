namespace Engine.UI;

/// <summary>A part of a canvas that remembers the quads with which it was last drawn.</summary>
internal interface IPictured
{
    LastPicture LastPicture { get; }
}

/// <summary>The quads that last drew a part of a canvas, and the number of that frame.</summary>
internal readonly record struct LastPicture(Mesh Mesh, Shading Shading, ClipArea? Clip, long Frame);
