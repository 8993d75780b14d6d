using Engine;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>Gives a button, toggle or drop-down a different sound than the usual click.</summary>
public sealed class UISoundController : Component
{
    public UISoundEffectType soundEffectType;
}
