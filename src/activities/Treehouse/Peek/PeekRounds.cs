namespace Mobbi.Treehouse;

/// <summary>
/// Runs the rounds of the hide-and-seek game. All windows open for a moment, then the player looks for the pictures on the bingo card.
/// After too many wrong answers, everything not yet found is shuffled between the windows.
/// </summary>
sealed class PeekRounds(Controller_PEEK game)
{
    const float SwapDelay = 2;

    Coroutine? rounds;

    /// <summary>Whether an answer ends the reveal early. False just after a shuffle, so that the player sees the whole reveal.</summary>
    bool canEndRevealEarly = true;

    int wrongAnswerCount;

    /// <summary>Whether a tap on a window counts as an answer.</summary>
    public bool TapActive { get; private set; }

    /// <summary>Whether all windows are open to show what is hidden where.</summary>
    public bool IsRevealing { get; private set; }

    public void Start() => game.Restart(ref rounds, PlayRounds());

    public void Stop()
    {
        rounds?.Stop();
        canEndRevealEarly = true;
        IsRevealing = false;
        TapActive = false;
    }

    public void CountWrongAnswer() => wrongAnswerCount++;

    /// <summary>
    /// Ends the reveal early and closes every window, except the chosen one and those already found. Does nothing if the reveal cannot be
    /// skipped.
    /// </summary>
    public void EndRevealEarly(BingoItem chosenItem)
    {
        if (!canEndRevealEarly) return;
        IsRevealing = false;
        foreach (var item in game.bingoItems)
            if (item != chosenItem && game.CanBeChosen(item)) item.CloseInstantly();
    }

    IEnumerator<Wait> PlayRounds()
    {
        while (true)
        {
            game.winch.MoveToPos(game.winch.topPos, game.winchDuration);
            yield return Wait.Seconds(game.winchDuration + game.searcherBeginDuration);
            yield return Wait.For(PlayUntilCardIsFull());
            yield return Wait.For(Celebrate());
        }
    }

    IEnumerator<Wait> PlayUntilCardIsFull()
    {
        while (true)
        {
            yield return Wait.For(RevealAnswers());
            yield return Wait.Until(() => game.bingoCard.IsFull || wrongAnswerCount >= game.tooManyWrongAnswersCount);
            TapActive = false;
            game.CancelTimeout();
            yield return Wait.Seconds(game.openAndEvaluateDuration);
            if (game.bingoCard.IsFull) yield break;
            yield return Wait.For(SwapWindows());
        }
    }

    /// <summary>
    /// Opens all windows for a while to show what is hidden where. Choosing a window ends this early, except just after a shuffle.
    /// </summary>
    IEnumerator<Wait> RevealAnswers()
    {
        wrongAnswerCount = 0;
        foreach (var item in game.bingoItems) item.RunBehaviour(item.Open(SFX.th_multidoor_open));
        TapActive = true;
        IsRevealing = true;
        game.ResetTimeout();
        yield return Wait.While(() => IsRevealing, timeout: game.revealAnswersDuration);
        if (IsRevealing) CloseWrongAnswers();
        IsRevealing = false;
        canEndRevealEarly = true;
        game.torch.SetActive(true);
    }

    void CloseWrongAnswers()
    {
        Sound.PlayIfIdle(SFX.th_multidoor_close);
        foreach (var item in game.bingoItems)
            if (game.CanBeChosen(item)) item.RunBehaviour(item.Close(playEffect: true));
    }

    /// <summary>Closes the windows and shuffles everything not yet found between them.</summary>
    IEnumerator<Wait> SwapWindows()
    {
        CloseWrongAnswers();
        yield return Wait.Seconds(game.closeDoorsAndResetAfterCelebrationDuration);
        Sound.PlayIfIdle(SFX.th_peek_mischief);
        yield return Wait.Seconds(SwapDelay);
        game.bingoCard.ShuffleItems();
        canEndRevealEarly = false;
        yield return Wait.Seconds(game.closeDoorsAndResetAfterCelebrationDuration);
    }

    IEnumerator<Wait> Celebrate()
    {
        game.bingoCard.TryCelebrateBingo();
        game.searcher.Celebrate();
        game.confetti.RevealConfetti();
        Sound.PlayIfIdle(SFX.mf_kids_cheer);
        Sound.PlayIfIdle(SFX.mf_fireworks_mixed);
        yield return Wait.Seconds(game.bingoCelebrateDuration);
        Sound.PlayIfIdle(SFX.th_multidoor_close);
        foreach (var item in game.bingoItems) item.RunBehaviour(item.Close(playEffect: true));
        game.torch.SetActive(false);
        game.winch.MoveToPos(game.winch.bottomPos, game.winchDuration);
        yield return Wait.Seconds(game.winchDuration + game.closeDoorsAndResetAfterCelebrationDuration);
        game.ChooseSearcher();
        Sound.PlayIfIdle(SFX.th_peek_mischief);
        game.bingoCard.ResetCard(game.searcher.Object);
    }
}
