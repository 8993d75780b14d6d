using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>One step of a tutorial.</summary>
public sealed class ClientTutorial
{
    public int Id { get; set; }
    public int Group { get; set; }

    /// <summary>The position of the step in its group.</summary>
    public int Order { get; set; }

    public string StartEventType { get; set { field = value; EStartEventType = Cell.Enum<TutorialStartEventType>(value); } } = "";
    public TutorialStartEventType EStartEventType { get; private set; }

    public string FocusShapeType { get; set { field = value; EFocusShapeType = Cell.Enum<TutorialFocusShapeType>(value); } } = "";
    public TutorialFocusShapeType EFocusShapeType { get; private set; }

    public float FocusRectSizeX { get; set; }
    public float FocusRectSizeY { get; set; }

    /// <summary>Unused column.</summary>
    public string FocusEffect { get; set; } = "";

    public string FocusTargetType { get; set { field = value; EFocusTargetType = Cell.Enum<TutorialFocusTargetType>(value); } } = "";
    public TutorialFocusTargetType EFocusTargetType { get; private set; }

    public float FocusPositionX { get; set; }
    public float FocusPositionY { get; set; }
    public string DialogKey { get; set; } = "";
    public float DialogPosX { get; set; }
    public float DialogPosY { get; set; }
    public int CanSkip { get; set; }
    public int ShowDialog { get; set; }
    public int ShowAide { get; set; }

    public string NextRequirement { get; set { field = value; ENextRequirement = Cell.Enum<TutorialNextRequirement>(value); } } = "";
    public TutorialNextRequirement ENextRequirement { get; private set; }

    /// <summary>Unused column. The focus target keeps its parent, because players see and touch it through a hole in the overlay.</summary>
    public int IsChangeParent { get; set; }

    /// <summary>The battle event that the step waits for.</summary>
    public string UIEvent { get; set { field = value; EUIEvent = Cell.Enum<TutorialUIEvent>(value); } } = "";
    public TutorialUIEvent EUIEvent { get; private set; }

    /// <summary>1 if a tap on the highlighted button starts the next step, 0 if the step waits for an action, or for any tap.</summary>
    public int IsBtnClickEvent { get; set; }

    /// <summary>The tutorial that the player must have finished before; 0 for none.</summary>
    public int PrerequisiteId { get; set; }

    /// <summary>The game feature that must be unlocked.</summary>
    public string ContentsOpenType { get; set { field = value; EContentsOpenType = Cell.Enum<ContentsOpenType>(value); } } = "";
    public ContentsOpenType EContentsOpenType { get; private set; }

    public string HelpType { get; set { field = value; EHelpType = Cell.Enum<ContentsHelpType>(value); } } = "";
    public ContentsHelpType EHelpType { get; private set; }

    /// <summary>1 if the tutorial only starts while no other window is open.</summary>
    public int IsOnlyBaseWindow { get; set; }

    /// <summary>
    /// The heroes that the battle shop offers when the tutorial starts. If empty, the offers stay unchanged. Only the first step's value is used.
    /// </summary>
    public string SaleCharacterIds { get; set { field = value; SaleCharacterIdList = Cell.Ints(value); } } = "";
    public List<int> SaleCharacterIdList { get; private set; } = [];

    /// <summary>1 to highlight the player's first living unit.</summary>
    public int IsFocusPlayer { get; set; }

    /// <summary>1 to pause the battle.</summary>
    public int ChangeScaleZero { get; set; }

    /// <summary>1 to show a frame around the focus target.</summary>
    public int IsShowEffect { get; set; }

    public string TutorialType { get; set { field = value; ETutorialType = Cell.Enum<TutorialType>(value); } } = "";
    public TutorialType ETutorialType { get; private set; }
}
