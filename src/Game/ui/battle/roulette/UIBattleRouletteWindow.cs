using Engine;
using Karvex.Data.Client;

namespace Karvex.UI.Window;

public enum RouletteDrawState
{
    Ready = 0,
    Started = 1,
    Finished = 2,
}

/// <summary>The roulette of a battle. The battle's controller stores its wheel with the run and puts it back.</summary>
public sealed partial class UIBattleRouletteWindow : UIBattleWindowBase
{
    /// <summary>What can still be won in this run.</summary>
    [SetByCode]
    public List<ClientBattleRoulette> battleRoulettes = [];

    /// <summary>On the wheel, in the order of its wedges.</summary>
    [SetByCode]
    public List<ClientBattleRoulette> drawnRouletteData = [];

    /// <summary>The prize of a wheel that still turns.</summary>
    [SetByCode]
    public ClientBattleRoulette? selectedRouletteData;

    [SetByCode]
    public RouletteDrawState drawState;

    /// <summary>The next opening fills the wheel anew.</summary>
    [SetByCode]
    public bool isRefreshData = true;
}
