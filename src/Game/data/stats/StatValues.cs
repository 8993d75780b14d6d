using System.Runtime.CompilerServices;

namespace Karvex.Data.Client;

/// <summary>One value per stat kind, stored inside its owner so that copying a block needs no further object.</summary>
[InlineArray(Count)]
internal struct StatValues
{
    public const int Count = (int)CharacterStatusType.NormalAttackDodge + 1;

    private float first;
}
