namespace Mobbi.RecycleAndGo;

/// <summary>
/// Directs the helpers in the sorting hall: who catches a bag, where a tapped helper throws it, and how they react to right and wrong
/// answers.
/// </summary>
sealed class SortingFigures(SO_SceneController controller)
{
    const float ReactionInterval = .2f;
    const float BinWidth = 1.9f;

    public void SubscribeTo(SO_Fig figure)
    {
        figure.OnTap += _ => HandleFigTap(figure);
        figure.OnDragBegin += (_, _) => controller.CancelTimeout();
        figure.OnDragEnd += (_, _) => HandleFigEndDrag(figure);
        figure.OnVisibilityChanged += (_, isVisible) => HandleFigVisibilityChanged(figure, isVisible);
    }

    /// <summary>Makes the helper holding a bag throw it, or makes a free helper catch it from its conveyor belt.</summary>
    /// <returns>True if a helper was holding the bag or catches it.</returns>
    public bool TryPassOn(SO_Bag bag)
    {
        if (controller.figs.FindLast(figure => figure.Bag == bag) is { } holder)
        {
            TryPassOnBagOf(holder);
            return true;
        }
        bool isOnBelt = bag.AttachPoint is BeltSlot;
        if (!isOnBelt || controller.figs.FindLast(CanCatchBag) is not { } catcher) return false;
        catcher.Catch(bag);
        return true;
    }

    /// <summary>Makes all figures get out of the bins as soon as they are idle, because the player cannot reach them there.</summary>
    public void ClimbOutOfBins()
    {
        foreach (var figure in controller.figs) figure.WhenIdle(() => ClimbOutIfInBin(figure));
    }

    /// <summary>Makes the helpers react to an answer one after another. They celebrate a correct one and fret about a wrong one.</summary>
    public void CorrectAnswer(bool correct)
    {
        foreach (var (i, figure) in controller.figs.Index())
        {
            controller.After(i * ReactionInterval, () =>
            {
                if (correct) figure.Celebrate();
                else figure.Fret();
            });
        }
    }

    bool CanCatchBag(SO_Fig figure) => figure != controller.plimsa && figure.CanCatch;

    void HandleFigTap(SO_Fig figure) => figure.IsTapHandled = TryPassOnBagOf(figure);

    /// <summary>
    /// Makes a figure throw the bag that it is holding. The cat, which does not sort bags, jumps back to its place instead.
    /// </summary>
    /// <returns>Whether the bag flies into a bin or to another helper.</returns>
    bool TryPassOnBagOf(SO_Fig figure)
    {
        controller.ResetTimeout();
        // A figure that has just left the screen has to walk in again first.
        if (!figure.IsIdle || figure.IsBusy) return false;
        if (figure != controller.plimsa) return figure.Bag is { BeingThrown: false } bag && TryThrowToBinOrFigure(figure, bag);
        figure.JumpHome();
        return false;
    }

    /// <summary>
    /// Makes a figure throw a bag into a bin or to another helper, or away if there is neither. Returns false if the figure throws the bag
    /// away, or keeps it because another bag is on its way to the bin.
    /// </summary>
    bool TryThrowToBinOrFigure(SO_Fig figure, SO_Bag bag)
    {
        var catcher = controller.figs.Find(other => other != figure && CanCatchBag(other));
        bool mayThrowIntoBin = figure == controller.bexter || catcher is null;
        if (mayThrowIntoBin && FindOpenBin(bag) is { } bin) return TryThrowIntoBin(figure, bag, bin);
        if (catcher is null)
        {
            figure.ThrowToOffscreen(bag, controller.emptyPoint);
            return false;
        }
        figure.Throw(bag, catcher.bagHoldPoint, () => catcher.Take(bag));
        return true;
    }

    /// <summary>Returns the bin of the same colour as a bag, or null if it is full or not used in the current level.</summary>
    SO_Bin? FindOpenBin(SO_Bag bag) => controller.bins.Find(bin => bin.colour == bag.Colour && !bin.IsFull());

    // Makes a figure throw a bag into a bin. Returns false if another bag is already on its way to the bin.
    bool TryThrowIntoBin(SO_Fig figure, SO_Bag bag, SO_Bin bin)
    {
        if (!bin.putInBinPoint.IsAvailable) return false;
        figure.Throw(bag, bin.putInBinPoint, () => controller.PutBagInBin(bag, bin));
        return true;
    }

    void HandleFigEndDrag(SO_Fig figure)
    {
        controller.ResetTimeout();
        if (figure.AttachPoint is BeltSlot) figure.WhenIdle(() => figure.WaveAtCamera());
        else figure.WhenIdle(() => ClimbOutIfInBin(figure));
    }

    void ClimbOutIfInBin(SO_Fig figure)
    {
        if (figure.AttachPoint is BeltSlot) return;
        float x = figure.Transform.Position.X;
        bool isInBin = controller.bins.Exists(bin => bin.IsUsedInLevel && MathF.Abs(bin.Transform.Position.X - x) < BinWidth / 2);
        if (isInBin) figure.ClimbOut();
    }

    // Called when a figure enters or leaves the view: makes it walk in again after it has left the screen on a conveyor belt.
    void HandleFigVisibilityChanged(SO_Fig figure, bool isVisible)
    {
        if (!isVisible && controller.IsActiveScene && figure.AttachPoint is BeltSlot) controller.NextFrame(figure.WalkIn);
    }
}
