namespace Mobbi.RecycleAndGo;

/// <summary>
/// Directs the helpers in the sorting hall: which of them catches a bag, where a tapped helper throws it, and how all of them react.
/// </summary>
sealed class SortingCrew(SO_SceneController game)
{
    const float ReactionInterval = .2f;
    const float BinWidth = 1.9f;

    public void SubscribeTo(SO_Fig helper)
    {
        helper.OnTap += _ => HandleFigTap(helper);
        helper.OnDragBegin += (_, _) => game.CancelTimeout();
        helper.OnDragEnd += (_, _) => HandleFigEndDrag(helper);
        helper.OnVisibilityChanged += (_, isVisible) => HandleFigVisibilityChanged(helper, isVisible);
    }

    /// <summary>Makes the helper who holds a bag throw it, or another helper catch it from its conveyor belt.</summary>
    /// <returns>Whether a helper holds the bag or catches it.</returns>
    public bool TryPassOn(SO_Bag bag)
    {
        if (game.figs.FindLast(helper => helper.Bag == bag) is { } holder)
        {
            TryPassOnBagOf(holder);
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
        foreach (var helper in game.figs) helper.WhenIdle(() => MakeFigClimbOut(helper));
    }

    /// <summary>Makes the helpers celebrate a correct answer or regret a wrong one, one after another.</summary>
    public void CorrectAnswer(bool correct)
    {
        foreach (var (i, helper) in game.figs.Index())
        {
            game.After(i * ReactionInterval, () =>
            {
                if (correct) helper.Celebrate();
                else helper.Fret();
            });
        }
    }

    bool CanHelp(SO_Fig helper) => helper != game.plimsa && helper.CanCatch;

    void HandleFigTap(SO_Fig helper) => helper.IsTapHandled = TryPassOnBagOf(helper);

    /// <summary>Makes a figure throw the bag that it holds, or jump home if it is Plimsa, who does not sort bags.</summary>
    /// <returns>Whether the bag flies into a bin or to another helper.</returns>
    bool TryPassOnBagOf(SO_Fig helper)
    {
        game.ResetTimeout();
        // A figure that has just left the screen has to walk in again first.
        if (!helper.IsIdle || helper.IsBusy) return false;
        if (helper != game.plimsa) return helper.Bag is { BeingThrown: false } bag && TryThrowToBinOrHelper(helper, bag);
        helper.JumpHome();
        return false;
    }

    /// <summary>Throws a bag from a figure into a bin or to another helper. If there is neither, the figure throws the bag away.</summary>
    bool TryThrowToBinOrHelper(SO_Fig helper, SO_Bag bag)
    {
        var nextHelper = game.figs.Find(other => other != helper && CanHelp(other));
        bool throwsIntoBins = helper == game.bexter || nextHelper is null;
        if (throwsIntoBins && FindOpenBin(bag) is { } bin) return TryThrowIntoBin(helper, bag, bin);
        if (nextHelper is null)
        {
            helper.ThrowToOffscreen(bag, game.emptyPoint);
            return false;
        }
        helper.Throw(bag, nextHelper.bagHoldPoint, () => nextHelper.Take(bag));
        return true;
    }

    /// <summary>Returns the bin for a bag, or null if it is full or not in use.</summary>
    SO_Bin? FindOpenBin(SO_Bag bag) => game.bins.Find(bin => bin.colour == bag.Colour && !bin.IsFull());

    // Returns false if another bag is already on its way to the bin.
    bool TryThrowIntoBin(SO_Fig helper, SO_Bag bag, SO_Bin bin)
    {
        if (!bin.putInBinPoint.IsAvailable) return false;
        helper.Throw(bag, bin.putInBinPoint, () => game.PutBagInBin(bag, bin));
        return true;
    }

    void HandleFigEndDrag(SO_Fig helper)
    {
        game.ResetTimeout();
        if (helper.AttachPoint is BeltSlot) helper.WhenIdle(() => helper.WaveAtCamera());
        else helper.WhenIdle(() => MakeFigClimbOut(helper));
    }

    void MakeFigClimbOut(SO_Fig helper)
    {
        if (helper.AttachPoint is BeltSlot) return;
        float x = helper.Transform.Position.X;
        bool isInBin = game.bins.Exists(bin => bin.IsUsedInLevel && MathF.Abs(bin.Transform.Position.X - x) < BinWidth / 2);
        if (isInBin) helper.ClimbOut();
    }

    // Called when a figure enters or leaves the view: makes it walk in again after it has left the screen on a conveyor belt.
    void HandleFigVisibilityChanged(SO_Fig helper, bool isVisible)
    {
        if (!isVisible && game.IsActiveScene && helper.AttachPoint is BeltSlot) game.NextFrame(helper.WalkIn);
    }
}
