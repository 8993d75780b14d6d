using Engine;
using Engine.UI;

namespace Karvex.Desktop.Gallery;

/// <summary>Fills a drop-down that has no code behind it.</summary>
public sealed class SampleOptions : Component
{
    public List<string> Texts { get; } = [];

    protected override void OnCreate() => GetComponent<DropDown>()?.SetOptions(Texts.Select(text => new DropDownOption(text)));
}
