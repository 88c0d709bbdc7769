namespace Toybox;

/// <summary>State of a key in the current frame, with its queued input for the next frame.</summary>
struct KeyState
{
    bool isPressPending;
    bool isTypingPending;
    bool isReleasePending;

    public bool IsDown { get; private set; }

    public bool WasPressed { get; private set; }

    /// <summary>Whether the key was pressed or repeated in this frame.</summary>
    public bool WasTyped { get; private set; }

    public void Press()
    {
        isPressPending = true;
        isTypingPending = true;
        isReleasePending = false;
    }

    public void Repeat() => isTypingPending = true;

    /// <summary>Queues the release of the key. If a key press is also queued, the release follows one frame later.</summary>
    public void Release() => isReleasePending = true;

    /// <summary>Applies the queued input. Called once per frame.</summary>
    public void Step()
    {
        WasPressed = isPressPending;
        WasTyped = isTypingPending;
        if (isPressPending) IsDown = true;
        else if (isReleasePending)
        {
            IsDown = false;
            isReleasePending = false;
        }
        isPressPending = false;
        isTypingPending = false;
    }
}
