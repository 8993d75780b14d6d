using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>The base class of windows that ask the player for a number and show the price.</summary>
public abstract class UICountChoiceWindow : UILobbyWindowBase
{
    public Label countText = null!;
    public Button minBtn = null!;
    public Button minusBtn = null!;
    public Button plusBtn = null!;
    public Button maxBtn = null!;

    /// <summary>The confirm button, which shows the price. Disabled while the player can't pay.</summary>
    public UINeedMaterialGroup needMaterialGroup = null!;

    protected int Count { get; private set; } = 1;

    protected int MaxCount { get; private set; } = 1;

    protected abstract void Confirm();

    /// <summary>Returns the highest number that the player can choose. If this is 0, the window still shows the price for 1.</summary>
    protected abstract int GetMaxCount();

    protected abstract List<UINeedMaterialInfo> GetNeedMaterials();

    protected override void OnCreate()
    {
        minBtn.OnClick.Add(() => SetCount(1));
        minusBtn.OnClick.Add(() => SetCount(Count - 1));
        plusBtn.OnClick.Add(() => SetCount(Count + 1));
        maxBtn.OnClick.Add(() => SetCount(MaxCount));
        needMaterialGroup.GetComponent<Button>()!.OnClick.Add(Confirm);
    }

    public override void OpenWindow()
    {
        Count = 1;
        base.OpenWindow();
    }

    public override void Refresh()
    {
        base.Refresh();
        MaxCount = Math.Max(1, GetMaxCount());
        SetCount(Count);
    }

    private void SetCount(int count)
    {
        Count = Math.Clamp(count, 1, MaxCount);
        countText.Text = Count.ToString();
        minBtn.SetEnable(Count > 1);
        minusBtn.SetEnable(Count > 1);
        plusBtn.SetEnable(Count < MaxCount);
        maxBtn.SetEnable(Count < MaxCount);
        needMaterialGroup.Show(GetNeedMaterials());
    }
}
