namespace Engine.UI;

/// <summary>A part of a canvas that remembers how it was last drawn.</summary>
internal interface IPictured
{
    LastPicture LastPicture { get; }
}

/// <summary>The quads with which a part of a canvas was last drawn, and the number of that frame.</summary>
internal readonly record struct LastPicture(Mesh Mesh, Shading Shading, ClipArea? Clip, long Frame);
