using Mobbi.Tottle.States;

namespace Mobbi.SoundsOfSummer;

/// <summary>
/// Visit of the figure Mirel to a key of the giant keyboard. She plays the key when the player puts her on it, and jumps home a few seconds
/// after the last note.
/// </summary>
sealed class MirelVisit(Key key)
{
    /// <summary>Height below which Mirel counts as fallen off the keyboard and jumps home, in units.</summary>
    const float MinHeight = -.01f;

    readonly ReturnTimer returnTimer = new();

    /// <summary>Whether Mirel has been on the key at least once.</summary>
    public bool HasBeenOnKey { get; private set; }

    Tottle_SOSU Mirel => key.Mirel;

    bool HasFallenOntoKey
    {
        get
        {
            if (Mirel.CurrentState is not FallingState) return false;
            var offset = Mirel.Transform.Position - key.attachPoint.Transform.Position;
            return offset.Y <= 0 && MathF.Abs(offset.X) <= BeachToys.KeySpacing / 2;
        }
    }

    public void Subscribe()
    {
        key.attachPoint.OnItemAttached += HandleAttached;
        Mirel.OnDragBegin += HandleMirelDragBegin;
        Mirel.OnDragEnd += HandleMirelReleased;
    }

    public void Unsubscribe()
    {
        key.attachPoint.OnItemAttached -= HandleAttached;
        Mirel.OnDragBegin -= HandleMirelDragBegin;
        Mirel.OnDragEnd -= HandleMirelReleased;
    }

    /// <summary>
    /// Handles a key press by restarting the delay before Mirel jumps home. If she has never been on the key, she celebrates and jumps home
    /// at once.
    /// </summary>
    public void HandleKeyPressed()
    {
        if (HasBeenOnKey)
        {
            returnTimer.Start();
            return;
        }
        Mirel.Celebrate();
        // Makes Mirel jump home without a delay, wherever she is.
        returnTimer.Expire();
    }

    /// <summary>
    /// Attaches Mirel to the key when she falls onto it. Makes her jump home when her time on the key is up or she has fallen off the
    /// keyboard. Called every frame.
    /// </summary>
    public void Update()
    {
        if (HasFallenOntoKey) key.attachPoint.Attach(Mirel);
        if (returnTimer.TryEnd(key.onKeyTime)) ReturnMirel();
        bool hasFallen = Mirel.Transform.Position.Y < MinHeight;
        if (hasFallen) ReturnMirel();
    }

    void ReturnMirel() => Mirel.JumpToAttachPoint(key.originalAttachPoint, duration: .4f, Utils.JumpCurve);

    void HandleAttached(IAttachable item, AttachPoint point)
    {
        if (item != Mirel) return;
        if (!HasBeenOnKey) Mirel.Celebrate();
        key.PlayNote();
        HasBeenOnKey = true;
        // While the player drags Mirel along the keys, she only plays them.
        if (Mirel.IsDragging) returnTimer.Cancel();
        else returnTimer.Start();
    }

    void HandleMirelDragBegin(ITouchable figure, PointerEvent pointer)
    {
        key.attachPoint.Detach(Mirel);
        Key.ResetSceneTimeout();
    }

    void HandleMirelReleased(ITouchable figure, PointerEvent pointer)
    {
        if (key.attachPoint.IsOccupiedBy(Mirel)) returnTimer.Start();
    }
}
