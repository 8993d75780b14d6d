namespace Karvex.UI.Window;

/// <summary>The layers of windows, from back to front. Within a layer, the window that opened last is in front.</summary>
public enum WindowLayer
{
    Screen,

    /// <summary>For tutorials, which stay above the windows that they explain.</summary>
    Tutorial,

    /// <summary>For questions and messages that wait for an answer.</summary>
    Message,

    /// <summary>For notices, which disappear by themselves. The window below still counts as the front window.</summary>
    Notice,
}
