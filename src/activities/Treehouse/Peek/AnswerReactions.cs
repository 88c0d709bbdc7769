namespace Mobbi.Treehouse;

/// <summary>Plays the reactions to an answer in the hide-and-seek game, both from the searcher and from behind the window.</summary>
sealed class AnswerReactions(Controller_PEEK game)
{
    const float ReactionDelay = .5f;

    public IEnumerator<Wait> Play(BingoItem item, bool isCorrect)
    {
        if (isCorrect) Sound.PlayIfIdle(SFX.dd_mini_success);
        var found = item.Value!;
        var figure = found.Get<Tottle_TH>();
        if (figure is not null) Sound.PlayIfIdle(VO.character_farts, found.Transform);
        yield return Wait.Seconds(ReactionDelay);
        PlaySearcherReaction(isCorrect);
        if (HiddenCharacters.GetReaction(found.Name, isCorrect) is { } reaction) PlayReaction(found, reaction.Sound, reaction.Trigger);
        else if (figure is not null) PlayFigureReaction(figure, isCorrect);
    }

    void PlaySearcherReaction(bool isCorrect)
    {
        if (isCorrect) game.searcher.Celebrate();
        else game.searcher.Fret();
    }

    static void PlayReaction(SceneObject found, string sound, string trigger)
    {
        Sound.PlayIfIdle(sound, found.Transform);
        found.Require<Animator>().SetTrigger(trigger);
    }

    static void PlayFigureReaction(Tottle_TH figure, bool isCorrect)
    {
        if (!isCorrect) Sound.PlayIfIdle(VO.character_uh_oh, figure.Transform);
        figure.WhenIdle(() =>
        {
            if (isCorrect) figure.WaveAtCamera();
            else figure.Laugh();
        });
    }
}
