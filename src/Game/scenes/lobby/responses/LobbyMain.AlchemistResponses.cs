using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnGetAlchemistDungeon(GetAlchemistDungeonResponse answer)
    {
        State.SetAdvertisementReward(answer.advertisementRewards);
        SetAlchemistDungeon(answer.alchemistDungeon, answer.alchemistDungeonFormations,
            answer.alchemistDungeonBuffs, answer.alchemistDungeonDrawnBuffs);
        Show<UIAlchemistMapWindow>();
        if (answer.alchemistDungeon?.isSelectableBuff == true) Show<UIAlchemistBuffSelectWindow>();
        else Close<UIAlchemistBuffSelectWindow>();
        SetTutorialEvent(TutorialStartEventType.OpenAlchemistDungeonWindow);
    }

    public void OnResetAlchemistDungeon(ResetAlchemistDungeonResponse answer)
    {
        SetAlchemistDungeon(answer.alchemistDungeon, answer.alchemistDungeonFormations,
            answer.alchemistDungeonBuffs, answer.alchemistDungeonDrawnBuffs);
        windowController.RefreshWindow<UIAlchemistMapWindow>();
    }

    private static void SetAlchemistDungeon(
        ServerAlchemistDungeon? dungeon, List<ServerAlchemistDungeonFormation> formations,
        List<ServerAlchemistDungeonBuff> buffs, List<ServerAlchemistDungeonDrawnBuff> drawnBuffs)
    {
        State.SetAlchemistDungeon(dungeon);
        State.SetAlchemistDungeonFormation(formations);
        State.SetAlchemistDungeonBuff(buffs);
        State.SetAlchemistDungeonDrawnBuff(drawnBuffs);
    }

    public void OnConfirmAlchemistDungeonFormation(ConfirmAlchemistDungeonFormationResponse answer)
    {
        State.SetAlchemistDungeonFormation(answer.alchemistDungeonFormations);
        windowController.RefreshWindow<UIEditSquadWindow>();
    }

    public void OnSelectAlchemistDungeonBuff(SelectAlchemistDungeonBuffResponse answer)
    {
        State.SetAlchemistDungeonBuff(answer.alchemistDungeonBuffs);
        State.SetAlchemistDungeon(answer.alchemistDungeon);
        Close<UIAlchemistBuffSelectWindow>();
    }

    public void OnSkipAlchemistBuffSelect(SkipAlchemistBuffSelectResponse answer)
    {
        State.SetAlchemistDungeon(answer.alchemistDungeon);
        Close<UIAlchemistBuffSelectWindow>();
    }

    public void OnDeleteAlchemistDungeonBuff(DeleteAlchemistDungeonBuffResponse answer)
    {
        State.SetAlchemistDungeonBuff(answer.alchemistDungeonBuffs);
        windowController.RefreshWindow<UIAlchemistBuffCardInventoryWindow>();
    }
}
