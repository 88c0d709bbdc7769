namespace Mobbi.Farm;

/// <summary>Barn door that opens or closes when tapped. It rattles to prompt the player, and shakes when the rooster crows.</summary>
public sealed class Flap : Component, IPointerClick
{
    public Animator animator = null!;

    /// <summary>Raised when the player taps the door.</summary>
    public event Action<Flap>? OnTap;

    /// <summary>Raised just before the door opens.</summary>
    public event Action<Flap>? OnOpen;

    /// <summary>Raised just before the door closes.</summary>
    public event Action<Flap>? OnClose;

    public bool IsOpen { get; private set; }

    public void Toggle()
    {
        if (IsOpen) Close();
        else Open();
    }

    public void Open()
    {
        if (IsOpen) return;
        OnOpen?.Invoke(this);
        IsOpen = true;
        animator.SetTrigger("DoOpen");
    }

    public void Close()
    {
        if (!IsOpen) return;
        OnClose?.Invoke(this);
        IsOpen = false;
        animator.SetTrigger("DoClose");
    }

    public void Signal() => animator.SetTrigger("DoSignal");

    public void Startle() => animator.SetTrigger("DoStartle");

    void IPointerClick.OnPointerClick(PointerEvent pointer) => OnTap?.Invoke(this);
}
