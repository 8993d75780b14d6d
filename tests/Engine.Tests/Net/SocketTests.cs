/*
 * Connects a SocketManager to a local TestChatHost and exchanges raw packets with it. Open
 * registers handlers that append to seen, and host.Received holds what the client sent. Events
 * that arrive are kept until the world steps, and only then do handlers run, so the tests wait
 * with StepUntil. In the packets, "2" is a ping, "40" connects, "41" disconnects and "42" carries
 * an event with its arguments as a JSON array.
 */
namespace Engine.Tests;

public sealed class SocketTests : IDisposable
{
    public class Line
    {
        public string msg = "";
        public ulong accountId;
    }

    private readonly World world = new(new WorldOptions { ThrowFaults = true });
    private readonly TestChatHost host = new();
    private readonly List<string> seen = [];

    public void Dispose() => host.Dispose();

    private (SocketManager Manager, EventSocket Socket) Open()
    {
        // The short delay keeps the reconnection tests quick. Auth is sent as the body of the "40"
        // packet.
        var manager = new SocketManager(world, host.Address, new SocketOptions { ReconnectionDelay = 0.05, Auth = new Line { msg = "hi" } });
        var socket = manager.GetSocket("/");
        // Handlers are registered before manager.Open, so the first "connect" cannot be missed.
        socket.On("connect", (string _) => seen.Add("connect"));
        socket.On("disconnect", (string _) => seen.Add("disconnect"));
        socket.On<Line>("chat", line => seen.Add($"{line.accountId}:{line.msg}"));
        socket.On("notice", text => seen.Add(text));
        manager.Open();
        return (manager, socket);
    }

    [Fact]
    public void Socket_events_arrive_in_order_and_are_sent_with_all_arguments()
    {
        var (manager, socket) = Open();
        // The socket is not open yet, so this event is dropped: it is absent from host.Received
        // below.
        socket.Emit("chat", "too early");
        world.StepUntil(() => socket.IsOpen);
        host.Send("2");
        host.Send("""42["chat",{"msg":"안녕","accountId":18446744073709551615}]""");
        // The number 7 cannot be read as a Line, so the handler is not called, but the connection
        // stays up and the next event still arrives.
        host.Send("""42["chat",7]""");
        host.Send("""42["notice","{\"notices\":[]}"]""");
        world.StepUntil(() => seen.Count == 3);
        Assert.Equal(["connect", "18446744073709551615:안녕", """{"notices":[]}"""], seen);

        socket.Emit("chat", new Line { msg = "\"x\"" }, false);
        // Closing straight after Emit must not lose the event: it is sent before the "41".
        manager.Close();
        world.StepUntil(() => host.Received.Count == 3);
        Assert.Equal(
            ["""40{"msg":"hi","accountId":0}""", """42["chat",{"msg":"\"x\"","accountId":0},false]""", "41"],
            host.Received);
    }

    /// <summary>
    /// Null stands for a dropped connection. The other cases are malformed events and a second open
    /// packet with intervals of int.MaxValue, whose sum does not fit into an int.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("42[7]")]
    [InlineData("42[]")]
    [InlineData("42{}")]
    [InlineData("""0{"pingInterval":2147483647,"pingTimeout":2147483647}""")]
    public void A_lost_or_corrupted_socket_connection_is_reopened_automatically(string? nonsense)
    {
        var (manager, socket) = Open();
        world.StepUntil(() => socket.IsOpen);
        if (nonsense == null) host.Drop();
        else host.Send(nonsense);
        world.StepUntil(() => seen.Count == 3);
        Assert.Equal(["connect", "disconnect", "connect"], seen);
        manager.Close();
    }

    [Fact]
    public void No_event_handler_runs_after_its_socket_is_closed()
    {
        var (manager, socket) = Open();
        world.StepUntil(() => socket.IsOpen);
        host.Send("""42["notice","late"]""");
        // Send a ping and wait for the response, because the client has received all earlier packets by then.
        host.Send("2");
        // Waits without stepping the world, because a step would run the "notice" handler before
        // the socket is closed.
        Assert.True(SpinWait.SpinUntil(() => host.Pongs == 1, 60_000));
        manager.Close();
        world.Step(0);
        // Closing on purpose does not call the "disconnect" handler either.
        Assert.Equal(["connect"], seen);
        Assert.False(socket.IsOpen);
    }
}
