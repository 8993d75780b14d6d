/*
 * Holds the input of CharacterFactory.CreatePet, which throws if no pet row matches did and grade,
 * and which stores this object on the new pet.
 */
using System.Numerics;
using Engine;
using Karvex.Battle;

namespace Karvex.Global;

/// <summary>The values from which a pet is created.</summary>
public sealed class PetCreateInfo
{
    public int did;
    public int grade;
    public Vector3 spawnPosition;
    public SceneObject? parent;
    public SceneObject? characterParent;
    public string spineName = "";
    public float scale;
    public Camera? uiCamera;
    public Camera? characterCamera;
    public SceneObject? uiParent;
    public TeamType teamType;
}
