using Toybox.Toys.Cards;
using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Controller of the hearing test, in which the player matches animals with their sounds. Each time the test is opened, a new game begins.
/// </summary>
sealed class CheckupHearingController : Component
{
    const float CelebrationSeconds = 4;
    const float DealDelay = 3;

    public CardTable cardContainer = null!;
    public CheckupOption option = null!;
    public readonly List<CheckupHearingCard.CardData> allCardData = [];

    /// <summary>Particle effect for a found animal that turns into a musical note.</summary>
    public ParticleSystem particles = null!;

    Coroutine? dealing;

    /// <summary>Current game of the hearing test, or null while the test is closed.</summary>
    public CheckupHearingMatch? hearingMatch { get; private set; }

    /// <summary>Deals the cards for the next round after a delay, when the previous ones have left the table.</summary>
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
