using Mobbi;

namespace Toybox.Examples;

/// <summary>Hides stars in the house. Each one that is found goes into the row, and when that is full everybody celebrates.</summary>
public sealed class SurpriseGame : AbstractSceneController<SurpriseGame>
{
    public CollectableObject? prize;

    public List<HiddenStar> stars = [];

    /// <summary>Behind which shutter a star can hide, and where.</summary>
    public List<(TappableWindowOrDoor Shutter, Transform Place)> places = [];

    public ParticleSystem? confetti;

    bool isShowing;

    protected override void OnCreated()
    {
        base.OnCreated();
        prize!.OnObjectAppear += () => isShowing = true;
        prize.OnObjectAppear += () => Sound.Play("sfx_default_starAppear");
        prize.OnObjectTapped += () => Sound.Play("sfx_default_star_ping");
        prize.OnObjectToTopRow += () => Sound.Play("star_whoosh");
        prize.OnCollectionComplete += () => isShowing = false;
        prize.OnCollectionComplete += () => Sound.Play("sfx_default_star_pop");
        prize.OnCelebrationEvent += Celebrate;
        prize.OnObjectDisappear += () => Sound.Play("bubble_pop");
        prize.OnCelebrationComplete += HideStars;
        foreach (var star in stars)
        {
            star.isWanted = () => !isShowing;
            star.Found += prize.RevealCollectableObject;
        }
    }

    protected override void OnStarted()
    {
        HideStars();
        base.OnStarted();
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        prize!.HandleTransitionIn();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        prize!.HandleTransitionAway();
    }

    /// <summary>A shutter rattles, for somebody behind it wants to be found.</summary>
    public override void HandleTimeOut()
    {
        var hidden = stars.Where(star => star.Object.IsActive).ToList();
        if (hidden.Count == 0) return;
        var star = Chance.Pick(hidden);
        star.Wobble();
        var shutter = places.Find(place => place.Place == star.Transform.Parent).Shutter;
        if (shutter.isOpen) return;
        shutter.swingingTransform!.PunchTurn(new(0, 7, 0), .8f);
        Sound.Play("character_giggles", shutter.Transform);
    }

    void HideStars()
    {
        isShowing = false;
        Chance.Shuffle(places);
        for (int i = 0; i < stars.Count; i++) stars[i].Hide(places[i].Place);
    }

    void Celebrate()
    {
        Sound.Play("sfx_default_kids_cheer");
        Sound.Play("sfx_default_star_sequence");
        confetti!.Play();
        foreach (var (shutter, _) in places) shutter.Open();
    }
}
