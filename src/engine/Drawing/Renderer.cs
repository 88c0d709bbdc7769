namespace Toybox;

/// <summary>Shows something of its object, and knows whether a camera sees it: play counts on that, also without a window.</summary>
public abstract class Renderer : Component
{
    /// <summary>Whether a camera saw it in the last frame.</summary>
    public bool IsVisible { get; private set; }

    /// <summary>Raised in the frame in which the first camera sees it.</summary>
    public event Action? BecameVisible;

    /// <summary>Raised when the last camera has lost it; not when it is switched off or its scene is left.</summary>
    public event Action? BecameInvisible;

    /// <summary>The box in the world that holds all that it draws.</summary>
    public abstract Bounds Bounds { get; }

    public Role Role { get; set; }

    internal override bool Ticks => false;

    protected override void OnEnabled() => Sight.Add(this);

    protected override void OnDisabled()
    {
        Sight.Remove(this);
        IsVisible = false;
    }

    internal int SightSlot { get; set; }

    internal void See(bool visible)
    {
        if (IsVisible == visible) return;
        IsVisible = visible;
        try { (visible ? BecameVisible : BecameInvisible)?.Invoke(); }
        catch (Exception error) { Log.Exception(error, this); }
    }
}
