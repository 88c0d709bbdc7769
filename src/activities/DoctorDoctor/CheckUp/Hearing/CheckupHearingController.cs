using Toybox.Toys.Cards;
using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Controller of the hearing test, in which the player finds out which animal makes a sound. A new match begins each time the test is
/// opened.
/// </summary>
sealed class CheckupHearingController : Component
{
    const float CelebrationSeconds = 4;
    const float DealDelay = 3;

    public CardTable cardContainer = null!;
    public CheckupOption option = null!;
    public readonly List<CheckupHearingCard.CardData> allCardData = [];

    /// <summary>Particle system that plays when a found animal turns into a musical note.</summary>
    public ParticleSystem particles = null!;

    Coroutine? dealing;

    /// <summary>Current round of the hearing test, in which animals are matched with their sounds. Null while the test is closed.</summary>
    public CheckupHearingMatch? hearingMatch { get; private set; }

    /// <summary>Deals the next cards of the hearing test after a delay, when the last cards have left the table.</summary>
    public void DealHand() => After(ref dealing, DealDelay, () => hearingMatch?.DealHand());

    public void Complete() => option.Complete(CelebrationSeconds);

    protected override void OnCreated()
    {
        option.OnReveal += RevealHearingTest;
        option.OnHide += HideHearingTest;
    }

    void RevealHearingTest()
    {
        // Cards can only be dealt on an active panel. The panel is still outside the screen.
        option.group.SetShown(true);
        hearingMatch = new(this, cardContainer, allCardData);
        Room.ResetTimeout();
        Room.RegisterTimeOutHandler(hearingMatch);
        hearingMatch.DealHand();
    }

    void HideHearingTest()
    {
        dealing?.Stop();
        Room.ResetTimeout();
        if (hearingMatch is not { } match) return;
        Room.UnregisterTimeOutHandler(match);
        match.Dispose();
        hearingMatch = null;
    }
}
