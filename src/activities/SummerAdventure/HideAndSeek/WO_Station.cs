namespace Mobbi.SummerAdventure;

/// <summary>One clearing, with those who hide there and the signpost that leads on. It is asleep until the child comes to it.</summary>
sealed class WO_Station : Component
{
    public List<WO_Hider> hiders = [];

    /// <summary>They stand about, and are glad with the others.</summary>
    public List<MobbiTottle> loiterers = [];

    public WO_SignPost signPost = null!;

    public event Action<WO_Station>? OnTransition;

    public event Action<WO_Blind>? OnBlindReveal;

    /// <summary>Whoever hid there should jump out.</summary>
    public event Action<WO_HidingSpot>? OnJumpPoint;

    public bool IsAllRevealed => !hiders.Exists(static hider => hider.IsHidden);

    /// <summary>Everybody hides, each at another place than the last time, as chance has it.</summary>
    public void Setup()
    {
        foreach (var hider in hiders)
        {
            hider.Setup();
            hider.TryHide();
        }
    }

    /// <summary>Everybody goes home.</summary>
    public void Teardown()
    {
        foreach (var hider in hiders) hider.GoHome();
    }

    public void Complete()
    {
        foreach (var hider in hiders) hider.Celebrate();
        foreach (var loiterer in loiterers) loiterer.Celebrate();
    }

    public void SignalHider() => hiders.RandomElement()?.WaveAt(null);

    protected override void OnCreated()
    {
        foreach (var hider in hiders) hider.OnReveal += HandleHiderReveal;
        signPost.OnTap += _ => OnTransition?.Invoke(this);
    }

    void HandleHiderReveal(WO_Hider hider)
    {
        if (hider.AttachPoint is not WO_HidingSpot spot) return;
        if (spot.blind is { } blind && blind.TryReveal()) OnBlindReveal?.Invoke(blind);
        if (spot.jumpSpot is not null) OnJumpPoint?.Invoke(spot);
    }
}
