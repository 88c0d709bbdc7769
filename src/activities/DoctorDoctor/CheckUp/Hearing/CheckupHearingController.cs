using Toybox.Toys.Cards;
using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Which animal makes that sound? Each time that the check is opened, a new game begins.</summary>
sealed class CheckupHearingController : Component
{
    public CardTable cardContainer = null!;
    public CheckupOption option = null!;
    public readonly List<CheckupHearingCard.CardData> allCardData = [];

    /// <summary>The sparkle when a found animal turns into a note.</summary>
    public ParticleSystem particles = null!;

    Coroutine? dealing;

    public CheckupHearingMatch? hearingMatch { get; private set; }

    /// <summary>The next hand, once the last one is cleared away.</summary>
    public void DealHand() => After(ref dealing, 3, () => hearingMatch?.DealHand());

    public void Complete() => option.Succeed(4);

    protected override void OnCreated()
    {
        option.OnReveal += RevealHearingTest;
        option.OnHide += HideHearingTest;
    }

    void RevealHearingTest()
    {
        // Cards can only move on a panel that is shown; it still waits beside the picture.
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
