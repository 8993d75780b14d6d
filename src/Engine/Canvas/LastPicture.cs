namespace Engine.UI;

/// <summary>A part of a canvas that remembers the quads with which it was last drawn.</summary>
internal interface IPictured
{
    LastPicture LastPicture { get; }
}

/// <summary>The quads with which a part of a canvas was last drawn, and the number of the frame in which that happened.</summary>
internal readonly record struct LastPicture(Mesh Mesh, Shading Shading, ClipArea? Clip, long Frame);
