using TimeoutAction = Mobbi.PlayHouse.PlayroomController.TimeoutAction;

namespace Mobbi.PlayHouse;

/// <summary>Prompts for an idle player in the playroom. Either a kid shows what it is doing, or a toy draws attention to itself.</summary>
sealed class PlayroomPrompts(PlayroomController room)
{
    /// <summary>Prompts that are possible if a kid is at the right place, in order of preference.</summary>
    static readonly TimeoutAction[] kidPrompts =
        [TimeoutAction.Bounce, TimeoutAction.RockingHorse, TimeoutAction.Strum, TimeoutAction.Slide];

    /// <summary>Prompts with toys that no kid is using, in order of preference.</summary>
    static readonly TimeoutAction[] toyPrompts = [TimeoutAction.Radio, TimeoutAction.Guitar, TimeoutAction.Draw];

    /// <summary>Plays a random prompt. Prompts with kids are preferred to prompts with toys.</summary>
    public void PlayRandom() => PlayFrom(GameRandom.Range(0, kidPrompts.Length));

    /// <summary>Prompts the player with the first possible prompt with a kid. If no kid is suitable, a random toy is used.</summary>
    /// <param name="firstPrompt">
    /// Index of the prompt at which the search starts. The prompts with toys follow those with kids.
    /// </param>
    public void PlayFrom(int firstPrompt)
    {
        if (TryPlayFirstPossible(kidPrompts.Skip(firstPrompt))) return;
        bool isToyChosen = firstPrompt >= kidPrompts.Length;
        int firstToyPrompt = isToyChosen ? firstPrompt - kidPrompts.Length : GameRandom.Range(0, toyPrompts.Length);
        TryPlayFirstPossible(toyPrompts.Skip(firstToyPrompt));
    }

    /// <summary>Plays the first possible prompt. Returns false if none is possible.</summary>
    bool TryPlayFirstPossible(IEnumerable<TimeoutAction> prompts) => prompts.Any(TryPlay);

    /// <summary>Plays a prompt. Returns false if the prompt does not match what the kids are doing.</summary>
    bool TryPlay(TimeoutAction prompt)
    {
        switch (prompt)
        {
            case TimeoutAction.Bounce:
                return TryWithKid(static kid => kid.IsOnCouch, static kid => kid.Bouncing.PlayInvitationBounce());
            case TimeoutAction.RockingHorse:
                return TryWithKid(static kid => kid.IsOnHorse, _ => room.playroomRockingHorse.ClickHorse());
            case TimeoutAction.Strum:
                return TryWithKid(static kid => kid.IsHoldingGuitar, Strum);
            case TimeoutAction.Slide:
                return TryWithKid(static kid => kid.IsOnSlide, WaveFromSlide);
            case TimeoutAction.Guitar when room.playroomGuitar.IsSnapped:
                return false;
            case TimeoutAction.Guitar:
                DrawAttentionTo(room.playroomGuitar, room.playroomGuitar.StaticWobble);
                return true;
            case TimeoutAction.Radio:
                DrawAttentionTo(room.radio, room.radio.StaticWobble);
                return true;
            case TimeoutAction.Draw:
                DrawAttentionTo(room.balloonDrawer, room.balloonDrawer.DrawWobble);
                return true;
            default:
                return false;
        }
    }

    /// <summary>Plays a prompt with the first kid that matches a condition. Returns false if no kid matches.</summary>
    bool TryWithKid(Predicate<PlayroomKid> match, Action<PlayroomKid> playPrompt)
    {
        if (room.KidsInScene.Find(match) is not { } kid) return false;
        playPrompt(kid);
        return true;
    }

    void Strum(PlayroomKid kid)
    {
        kid.StrumGuitar();
        DrawAttentionTo(room.playroomGuitar, room.playroomGuitar.PlayLittleStrum);
    }

    static void WaveFromSlide(PlayroomKid kid)
    {
        kid.TransitionCompleteWave();
        // Also wobbles, because the posts of the slide hide the waving hand.
        kid.Transform.Wobble();
    }

    /// <summary>Plays the animation of a toy while all kids look at the toy.</summary>
    void DrawAttentionTo(Component toy, Action playAnimation)
    {
        playAnimation();
        room.AllSceneKidsWOW(toy.Transform);
    }
}
