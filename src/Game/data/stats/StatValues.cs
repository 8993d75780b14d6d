using System.Runtime.CompilerServices;

namespace Karvex.Data.Client;

/// <summary>
/// One value per stat. The values are stored inline, so that copying a block doesn't create another object.
/// </summary>
[InlineArray(Count)]
internal struct StatValues
{
    public const int Count = (int)CharacterStatusType.NormalAttackDodge + 1;

    private float first;
}
