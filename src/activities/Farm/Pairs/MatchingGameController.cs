using Quillmark.UI;
using Toybox.Toys.Cards;

namespace Mobbi.Farm;

/// <summary>
/// Controller of the sub-scene with the matching game. Starts a new game whenever the player enters, and plays the effects for matched
/// pairs and finished hands.
/// </summary>
public sealed class MatchingGameController : FarmController<MatchingGameController>
{
    /// <summary>Delay between the last matched pair and the celebration, in seconds.</summary>
    const float CelebrationDelay = .6f;

    const float ConfettiInterval = .1f;

    /// <summary>Duration of the celebration after a finished hand, in seconds.</summary>
    const float CheerTime = 4;

    // Outline colours of matched cards, one for each pair of the largest hand.
    static readonly Colour[] outlineColors = [new(0xF8C5CE), new(0xF59B00), new(0xFFDF57), new(0xA4CA5E), new(0x2ABACF), new(0xB9A4C7)];

    public CardTable cardContainer = null!;
    public HeartEffectController heartEffectController = null!;
    public MatchingStarEffectController matchingStarsEffectController = null!;
    public List<ParticleSystem> confettiParticles = [];
    public List<Card.CardData> allCardData = [];

    // Outline colours that no pair has yet.
    List<Colour> matchingColors = [];

    public enum AudioId
    {
        None, card_time_out, card_flip, card_tap, crowd_cheer,
        card_chicken, card_cow, card_dog, card_duck, card_pig, card_sheep, card_lamb, card_rooster, card_cat, card_pony, card_goat,
        card_deal, card_sweep_away, card_match, fireworks, heart_show, heart_pop, card_sweep_away_2, match_finished, crowd_cheer_2,
    }

    /// <summary>Current matching game. Null while the player is in another scene.</summary>
    public MatchingGame? Game { get; private set; }

    protected override void OnStarted()
    {
        base.OnStarted();
        RegisterConsoleTestHacks();
    }

    // Registers a console command that tests use to start a hand of the matching game. The method is static, because the console outlives
    // the scene and must not keep this controller in memory.
    static void RegisterConsoleTestHacks() => ConsoleView.RegisterCommand("TestMatchingGameRound", static arguments =>
    {
        bool isValid = int.TryParse(arguments.FirstOrDefault(), out int round) && round > 0;
        if (isValid) Instance?.Game?.DealHandInSpecificRound(round);
    });

    protected override void Prepare()
    {
        cardContainer.ReturnAll();
        matchingStarsEffectController.Dispose();
        heartEffectController.Dispose();
        foreach (var confetti in confettiParticles) confetti.Stop(clear: true);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        Game?.Dispose();
        Game = new(this, cardContainer, allCardData);
        Game.DealHand();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        Game?.Dispose();
        Game = null;
    }

    public override void HandleTimeOut() => Game?.HandleTimeOut();

    public void ResetMatchingColors() => matchingColors = [.. outlineColors];

    /// <summary>
    /// Plays the effects for a matched pair of cards: a coloured outline, stars, the animal's call and, for an animal and its baby, hearts.
    /// </summary>
    public void HandleMatchingPair(Card first, Card second, int round)
    {
        Card[] pair = [first, second];
        OutlineInNewColour(pair);
        matchingStarsEffectController.RespawnStarEffect(pair, round);

        // A sound card has already played its sound when it was turned.
        if (pair.All(card => card.Type != Card.CardType.Sound)) first.PlayAnimalSound();
        if (pair.Any(card => card.Type == Card.CardType.BabyMatch))
            heartEffectController.BeginHeartEffect([first.Transform.Position, second.Transform.Position]);
    }

    void OutlineInNewColour(Card[] pair)
    {
        var colour = GameRandom.Pick(matchingColors);
        matchingColors.Remove(colour);
        foreach (var card in pair) card.FadeInOutline(colour);
    }

    /// <summary>Coroutine that celebrates a finished hand, invoking the three callbacks in sequence.</summary>
    /// <param name="midCelebrateDuration">Delay between the last two callbacks, in seconds.</param>
    public IEnumerator<Wait> CelebrateRoutine(float midCelebrateDuration, Action initCelebrationCallback, Action midCelebrationCallback,
        Action endCelebrationCallback)
    {
        yield return Wait.Seconds(CelebrationDelay);
        PlayVO(AudioId.crowd_cheer_2);
        PlaySFX(AudioId.match_finished);
        foreach (var confetti in confettiParticles)
        {
            confetti.Play();
            PlaySFX(AudioId.fireworks);
            yield return Wait.Seconds(ConfettiInterval);
        }

        initCelebrationCallback();
        yield return Wait.Seconds(CheerTime);
        midCelebrationCallback();
        yield return Wait.Seconds(midCelebrateDuration);
        endCelebrationCallback();
    }
}
