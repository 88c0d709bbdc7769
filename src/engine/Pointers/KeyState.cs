namespace Toybox;

/// <summary>State of a key in the current frame, and the input that is queued for the next frame.</summary>
struct KeyState
{
    public bool IsDown;
    public bool WasPressed;
    public bool WasTyped;
    public bool IsPressPending;
    public bool IsTypingPending;
    public bool IsReleasePending;

    public void Step()
    {
        WasPressed = IsPressPending;
        WasTyped = IsTypingPending;
        if (IsPressPending) IsDown = true;
        else if (IsReleasePending)
        {
            IsDown = false;
            IsReleasePending = false;
        }
        IsPressPending = false;
        IsTypingPending = false;
    }
}
