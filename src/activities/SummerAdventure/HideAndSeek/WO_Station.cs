namespace Mobbi.SummerAdventure;

/// <summary>
/// Component for a clearing of the forest, with hidden animals and a signpost. Its object is only active while the player is there.
/// </summary>
sealed class WO_Station : Component
{
    public List<WO_Hider> hiders = [];

    /// <summary>Figures in the clearing that do not hide, but celebrate together with the animals.</summary>
    public List<MobbiTottle> loiterers = [];

    public WO_SignPost signPost = null!;

    /// <summary>Raised when the player taps the clearing's signpost. The argument is this clearing.</summary>
    public event Action<WO_Station>? OnTransition;

    /// <summary>Raised when a bush or rock uncovers an animal.</summary>
    public event Action<WO_Blind>? OnBlindReveal;

    /// <summary>Raised when the player finds an animal that has to jump out of its hiding spot. The argument is the hiding spot.</summary>
    public event Action<WO_HidingSpot>? OnJumpPoint;

    public bool IsAllRevealed => !hiders.Exists(static hider => hider.IsHidden);

    /// <summary>Starts a round of hide-and-seek: hides each animal of the clearing in a random hiding spot.</summary>
    public void Setup()
    {
        foreach (var hider in hiders)
        {
            hider.Setup();
            hider.TryHide();
        }
    }

    /// <summary>Returns all animals of the clearing to their initial positions.</summary>
    public void Teardown()
    {
        foreach (var hider in hiders) hider.ReturnToOriginalParent();
    }

    /// <summary>Makes all figures in the clearing celebrate.</summary>
    public void Complete()
    {
        foreach (var hider in hiders) hider.Celebrate();
        foreach (var loiterer in loiterers) loiterer.Celebrate();
    }

    /// <summary>Makes a random animal in the clearing wave.</summary>
    public void SignalHider() => hiders.RandomElement()?.WaveAtCamera();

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
