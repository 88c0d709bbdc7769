namespace Mobbi.SummerAdventure;

/// <summary>Clearing in the hide-and-seek forest, with its hiding animals and a signpost. Active only while the player is there.</summary>
sealed class WO_Station : Component
{
    public List<WO_Hider> hiders = [];

    /// <summary>Characters in the clearing that do not hide, but celebrate with the animals.</summary>
    public List<MobbiTottle> loiterers = [];

    public WO_SignPost signPost = null!;

    /// <summary>Raised when the player taps the signpost. The argument is this clearing.</summary>
    public event Action<WO_Station>? OnTransition;

    /// <summary>Raised when a bush or rock disappears and uncovers an animal.</summary>
    public event Action<WO_Blind>? OnBlindReveal;

    /// <summary>Raised when the player finds an animal that jumps out of its hiding spot. The argument is the hiding spot.</summary>
    public event Action<WO_HidingSpot>? OnJumpPoint;

    public bool IsAllRevealed => !hiders.Exists(static hider => hider.IsHidden);

    /// <summary>Starts a round of hide-and-seek: hides each animal at a random hiding spot.</summary>
    public void Setup()
    {
        foreach (var hider in hiders)
        {
            hider.Setup();
            hider.TryHide();
        }
    }

    /// <summary>Ends the round: returns all animals to their initial positions.</summary>
    public void Teardown()
    {
        foreach (var hider in hiders) hider.ReturnToOriginalParent();
    }

    /// <summary>Makes all characters in the clearing celebrate.</summary>
    public void Complete()
    {
        foreach (var hider in hiders) hider.Celebrate();
        foreach (var loiterer in loiterers) loiterer.Celebrate();
    }

    /// <summary>Makes a random animal in the clearing wave at the player.</summary>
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
