using TimeoutAction = Mobbi.PlayHouse.PlayroomController.TimeoutAction;

namespace Mobbi.PlayHouse;

/// <summary>Prompts for an idle player in the playroom. Either a kid demonstrates their activity, or a toy attracts attention.</summary>
sealed class PlayroomPrompts(PlayroomController room)
{
    /// <summary>Prompts that need a kid in the right place, in order of preference.</summary>
    static readonly TimeoutAction[] kidPrompts =
        [TimeoutAction.Bounce, TimeoutAction.RockingHorse, TimeoutAction.Strum, TimeoutAction.Slide];

    /// <summary>Prompts with toys, for when no kid prompt is possible, in order of preference.</summary>
    static readonly TimeoutAction[] toyPrompts = [TimeoutAction.Radio, TimeoutAction.Guitar, TimeoutAction.Draw];

    /// <summary>Plays a random prompt. Prefers prompts with kids to prompts with toys.</summary>
    public void PlayRandom() => PlayFrom(GameRandom.Range(0, kidPrompts.Length));

    /// <summary>Plays the first possible prompt with a kid, or a prompt with a random toy if no kid is suitable.</summary>
    /// <param name="firstPrompt">Index of the prompt to start from. Prompts with toys come after those with kids.</param>
    public void PlayFrom(int firstPrompt)
    {
        if (TryPlayFirstPossible(kidPrompts.Skip(firstPrompt))) return;
        bool isToyChosen = firstPrompt >= kidPrompts.Length;
        int firstToyPrompt = isToyChosen ? firstPrompt - kidPrompts.Length : GameRandom.Range(0, toyPrompts.Length);
        TryPlayFirstPossible(toyPrompts.Skip(firstToyPrompt));
    }

    /// <summary>Plays the first possible of the given prompts. Returns false if none is possible.</summary>
    bool TryPlayFirstPossible(IEnumerable<TimeoutAction> prompts) => prompts.Any(TryPlay);

    /// <summary>Plays a prompt if it is currently possible. Returns false if not, for example because no kid is on the couch.</summary>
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

    /// <summary>Plays a prompt with the first kid that meets a condition. Returns false if there is none.</summary>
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

    /// <summary>Plays a toy's prompt animation and makes all kids look at the toy.</summary>
    void DrawAttentionTo(Component toy, Action playAnimation)
    {
        playAnimation();
        room.AllSceneKidsWOW(toy.Transform);
    }
}
