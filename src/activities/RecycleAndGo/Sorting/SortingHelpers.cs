namespace Mobbi.RecycleAndGo;

/// <summary>
/// Directs the helpers in the sorting hall: which of them catches a bag, where a tapped helper throws it, and how all of them react.
/// </summary>
sealed class SortingHelpers(SO_SceneController game)
{
    const float ReactionInterval = .2f;
    const float BinWidth = 1.9f;

    public void SubscribeTo(SO_Fig figure)
    {
        figure.OnTap += _ => HandleFigTap(figure);
        figure.OnDragBegin += (_, _) => game.CancelTimeout();
        figure.OnDragEnd += (_, _) => HandleFigEndDrag(figure);
        figure.OnVisibilityChanged += (_, isVisible) => HandleFigVisibilityChanged(figure, isVisible);
    }

    /// <summary>Makes the helper who holds a bag throw it, or another helper catch it from its conveyor belt.</summary>
    /// <returns>Whether a helper holds the bag or catches it.</returns>
    public bool TryPassOn(SO_Bag bag)
    {
        if (game.figs.FindLast(figure => figure.Bag == bag) is { } holder)
        {
            HandleFigTap(holder);
            // Resets the flag, because the figure itself was not tapped, and no tap event has to be suppressed.
            holder.IsTapHandled = false;
            return true;
        }
        bool isOnBelt = bag.AttachPoint is BeltSlot;
        if (!isOnBelt || game.figs.FindLast(CanHelp) is not { } catcher) return false;
        catcher.Catch(bag);
        return true;
    }

    /// <summary>Makes all figures get out of the bins as soon as they are idle, because the player could not reach them there.</summary>
    public void ClimbOutOfBins()
    {
        foreach (var figure in game.figs) figure.WhenIdle(() => MakeFigClimbOut(figure));
    }

    /// <summary>Makes the helpers celebrate a correct answer or regret a wrong one, one after another.</summary>
    public void CorrectAnswer(bool correct)
    {
        foreach (var (i, figure) in game.figs.Index())
        {
            game.After(i * ReactionInterval, () =>
            {
                if (correct) figure.Celebrate();
                else figure.Fret();
            });
        }
    }

    bool CanHelp(SO_Fig figure) => figure != game.plimsa && figure.CanCatch;

    void HandleFigTap(SO_Fig figure)
    {
        game.ResetTimeout();
        // A figure that has just left the screen has to walk in again first.
        if (!figure.IsIdle || figure.IsBusy) return;
        if (figure == game.plimsa) figure.JumpHome();
        else if (figure.Bag is { BeingThrown: false } bag) ThrowToBinOrHelper(figure, bag);
    }

    // Throws a bag from a figure to a bin or to another helper. If there is neither, the figure throws the bag away.
    void ThrowToBinOrHelper(SO_Fig figure, SO_Bag bag)
    {
        var bin = game.bins.Find(bin => bin.colour == bag.Colour);
        var helper = game.figs.Find(other => other != figure && CanHelp(other));
        bool canThrowIntoBin = figure == game.bexter || helper is null;
        if (canThrowIntoBin && bin is not null && !bin.IsFull())
        {
            // Waits, because another bag is already on its way to the bin.
            if (!bin.putInBinPoint.IsAvailable) return;
            figure.Throw(bag, bin.putInBinPoint, () => game.PutBagInBin(bag, bin));
            figure.IsTapHandled = true;
        }
        else if (helper is not null)
        {
            figure.Throw(bag, helper.bagHoldPoint, () => helper.Take(bag));
            figure.IsTapHandled = true;
        }
        else figure.ThrowToOffscreen(bag, game.emptyPoint);
    }

    void HandleFigEndDrag(SO_Fig figure)
    {
        game.ResetTimeout();
        if (figure.AttachPoint is BeltSlot) figure.WhenIdle(() => figure.WaveAt(null));
        else figure.WhenIdle(() => MakeFigClimbOut(figure));
    }

    void MakeFigClimbOut(SO_Fig figure)
    {
        if (figure.AttachPoint is BeltSlot) return;
        float x = figure.Transform.Position.X;
        bool isInBin = game.bins.Exists(bin => bin.IsUsedInLevel && MathF.Abs(bin.Transform.Position.X - x) < BinWidth / 2);
        if (isInBin) figure.ClimbOut();
    }

    // Called when a figure enters or leaves the view: makes it walk in again after it has left the screen on a conveyor belt.
    void HandleFigVisibilityChanged(SO_Fig figure, bool isVisible)
    {
        if (!isVisible && game.IsActiveScene && figure.AttachPoint is BeltSlot) game.NextFrame(figure.WalkIn);
    }
}
