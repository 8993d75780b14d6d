namespace Engine.UI;

/// <summary>A part of a canvas that remembers the quads with which it was last drawn.</summary>
internal interface IPictured
{
    LastPicture LastPicture { get; }
}

/// <summary>The quads that were last drawn for a part of a canvas, and the number of the frame in which they were drawn.</summary>
internal readonly record struct LastPicture(Mesh Mesh, Shading Shading, ClipArea? Clip, long Frame);
