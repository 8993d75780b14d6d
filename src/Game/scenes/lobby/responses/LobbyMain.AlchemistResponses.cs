/*
 * Puts the server's answers about the alchemist dungeon into State, and then opens, refreshes or
 * closes its windows. Loading and resetting the dungeon replace all its data through
 * SetAlchemistDungeon, while the smaller answers replace only the parts that they store. After
 * loading, the dungeon's isSelectableBuff flag decides whether the player must deal with a buff
 * choice, and choosing or skipping closes that window.
 */
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnGetAlchemistDungeon(GetAlchemistDungeonResponse response)
    {
        // Stored before any window opens, so that none starts with old advert counts.
        State.SetAdvertisementReward(response.advertisementRewards);
        SetAlchemistDungeon(response.alchemistDungeon, response.alchemistDungeonFormations,
            response.alchemistDungeonBuffs, response.alchemistDungeonDrawnBuffs);
        Show<UIAlchemistMapWindow>();
        // The comparison with true treats a null dungeon like one without a buff to choose. The
        // window is closed in that case, because it may still be open from before.
        if (response.alchemistDungeon?.isSelectableBuff == true) Show<UIAlchemistBuffSelectWindow>();
        else Close<UIAlchemistBuffSelectWindow>();
        // Raised last, when the window that the event is about has been shown.
        SetTutorialEvent(TutorialStartEventType.OpenAlchemistDungeonWindow);
    }

    public void OnResetAlchemistDungeon(ResetAlchemistDungeonResponse response)
    {
        SetAlchemistDungeon(response.alchemistDungeon, response.alchemistDungeonFormations,
            response.alchemistDungeonBuffs, response.alchemistDungeonDrawnBuffs);
        // A reset only refreshes the map. It neither touches the buff selection nor raises the
        // tutorial event.
        windowController.RefreshWindow<UIAlchemistMapWindow>();
    }

    /// <summary>
    /// Replaces the four parts together, so that buffs or formations of an earlier run don't remain
    /// beside a new dungeon. The dungeon may be null and is passed on as such.
    /// </summary>
    private static void SetAlchemistDungeon(
        ServerAlchemistDungeon? dungeon, List<ServerAlchemistDungeonFormation> formations,
        List<ServerAlchemistDungeonBuff> buffs, List<ServerAlchemistDungeonDrawnBuff> drawnBuffs)
    {
        State.SetAlchemistDungeon(dungeon);
        State.SetAlchemistDungeonFormation(formations);
        State.SetAlchemistDungeonBuff(buffs);
        State.SetAlchemistDungeonDrawnBuff(drawnBuffs);
    }

    public void OnConfirmAlchemistDungeonFormation(ConfirmAlchemistDungeonFormationResponse response)
    {
        State.SetAlchemistDungeonFormation(response.alchemistDungeonFormations);
        windowController.RefreshWindow<UIEditSquadWindow>();
    }

    public void OnSelectAlchemistDungeonBuff(SelectAlchemistDungeonBuffResponse response)
    {
        State.SetAlchemistDungeonBuff(response.alchemistDungeonBuffs);
        State.SetAlchemistDungeon(response.alchemistDungeon);
        Close<UIAlchemistBuffSelectWindow>();
    }

    public void OnSkipAlchemistBuffSelect(SkipAlchemistBuffSelectResponse response)
    {
        // No buff is gained by skipping, so only the dungeon is stored, unlike after a choice.
        State.SetAlchemistDungeon(response.alchemistDungeon);
        Close<UIAlchemistBuffSelectWindow>();
    }

    public void OnDeleteAlchemistDungeonBuff(DeleteAlchemistDungeonBuffResponse response)
    {
        State.SetAlchemistDungeonBuff(response.alchemistDungeonBuffs);
        windowController.RefreshWindow<UIAlchemistBuffCardInventoryWindow>();
    }
}
