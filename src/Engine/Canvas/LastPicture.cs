namespace Engine.UI;

/// <summary>A part of a canvas that can be seen.</summary>
internal interface IPictured
{
    LastPicture LastPicture { get; }
}

/// <summary>The quads with which a part of a canvas was last drawn, and in which frame.</summary>
internal readonly record struct LastPicture(Mesh Mesh, Shading Shading, ClipArea? Clip, long Frame);
