using Engine;
using Karvex.Misc;

namespace Karvex.Battle.AI;

/// <summary>Delivers messages to units by their ids. The receiver handles a message immediately, which may change its state.</summary>
public sealed class MessageDispatcher : Singleton<MessageDispatcher>
{
    private readonly BattlePlayer?[] players = new BattlePlayer?[10000];

    private MessageDispatcher() { }

    public void AddSender(BattlePlayer player) => Set(player.Id, player);

    public void AddSenders(List<BattlePlayer> senders) => senders.ForEach(AddSender);

    public void RemoveSender(BattlePlayer player) => Set(player.Id, null);

    public void ClearPlayers() => Array.Clear(players);

    /// <param name="delay">Has no effect: every message is delivered immediately.</param>
    public void DispatchMessage(double delay, int sender, int receiver, BattleMessageType msgType, LiveObject? arg = null)
    {
        if (IsAddress(receiver)) players[receiver].OrNone()?.HandleMessage(new(sender, receiver, msgType, arg: arg));
    }

    private bool IsAddress(int id) => id >= 0 && id < players.Length;

    private void Set(int id, BattlePlayer? player)
    {
        if (IsAddress(id)) players[id] = player;
    }
}
