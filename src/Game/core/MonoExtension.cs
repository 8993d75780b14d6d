using Engine;

/// <summary>Calls a component's methods by name after a delay, in game time.</summary>
public static class MonoExtension
{
    public static void Invoke(this Component component, string method, float delay) => component.CallLater(method, delay);

    public static void InvokeRepeating(this Component component, string method, float delay, float rate) =>
        component.CallLater(method, delay, rate);

    public static void CancelInvoke(this Component component, string method) => component.CancelCalls(method);
}
