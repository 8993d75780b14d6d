namespace Karvex.UI.Window;

/// <summary>What lies over what, whichever is opened first. Of one layer the last that opens is in front.</summary>
public enum WindowLayer
{
    Screen,

    /// <summary>Leads through windows, which open below it.</summary>
    Lesson,

    /// <summary>Waits for an answer.</summary>
    Message,

    /// <summary>Covers nothing and goes by itself: what lies below stays the front window.</summary>
    Notice,
}
