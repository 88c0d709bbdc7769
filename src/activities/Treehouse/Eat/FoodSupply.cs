using Mobbi.Paths;

namespace Mobbi.Treehouse;

/// <summary>
/// The larder up in the tree is never empty. From there food goes down in the basket or on the slide, and then into a hand.
/// </summary>
public sealed class FoodSupply : Component
{
    const float OpenTime = 3;
    const float CrankTime = 2;

    public List<Food_EATH> FoodTemplates = [];
    public AttachPoint InfiniteFoodAttachPoint = null!;
    public AttachPoint slideFoodAttachPoint = null!;
    public AttachPoint wheelBarrowAttachPoint = null!;
    public PassageDoor InfiniteFoodDoor = null!;
    public WinchSystem_TH winch = null!;

    /// <summary>The way down the slide.</summary>
    public WayPath path = null!;

    Coroutine? closing;

    static SceneController_EATH Camp => SceneController_EATH.Instance;

    /// <summary>Puts something behind the door, if there is nothing.</summary>
    void InstantiateFood()
    {
        if (InfiniteFoodAttachPoint.Attached is not null) return;
        var food = Chance.Pick(FoodTemplates).Object.Copy(at: InfiniteFoodAttachPoint.Transform.Position, isActive: true)
            .Require<Food_EATH>();
        food.AddAttachPoints([slideFoodAttachPoint, .. Camp.figs.Select(static figure => figure.FoodHoldPoint), winch.winchAttachPoint,
            InfiniteFoodAttachPoint, wheelBarrowAttachPoint]);
        food.AttachToPoint(InfiniteFoodAttachPoint);
        food.OnTap += _ => HandleFoodTap(food);
        food.OnReturnedToOriginalPosition += _ => HandleFoodReturned(food);
    }

    /// <summary>The door shuts, and the basket stays where it is as long as it is seen.</summary>
    public void Leave()
    {
        closing?.Stop();
        winch.Halt();
        InfiniteFoodDoor.CloseDoor(InstantiateFood, isSilent: true);
    }

    /// <summary>The basket is up, and there is something behind the door.</summary>
    public void Prepare()
    {
        winch.ResetWinchPosition();
        InstantiateFood();
    }

    /// <summary>Something behind the door asks to be tapped, and so does the basket if that has to come up first.</summary>
    public void AskFor(BaseProp food)
    {
        food.Wobble();
        if (winch.IsAtBottom() && !winch.IsMoving) winch.Wobble();
    }

    protected override void OnStarted()
    {
        winch.IsDraggable = false;
        winch.OnTap += _ => HandleWinchTap();
        winch.coil?.IsDraggable = false;
        winch.coil?.OnTap += _ => winch.MoveDownSteps(1, CrankTime);
        InfiniteFoodDoor.OnClose += () => closing?.Stop();
        InfiniteFoodDoor.OnFullyClose += InstantiateFood;
        InfiniteFoodAttachPoint.OnItemDetached += (_, _) => After(ref closing, OpenTime, () => InfiniteFoodDoor.CloseDoor(InstantiateFood));
    }

    void HandleFoodTap(Food_EATH food)
    {
        var attachPoint = food.AttachPoint;
        if (attachPoint == InfiniteFoodAttachPoint)
        {
            if (!winch.IsOccupied && !winch.IsMoving && !winch.IsAtBottom())
                food.FlyTo(winch.winchAttachPoint, () => winch.MoveToPos(winch.bottomPos, winch.Duration));
            else AskFor(food);
        }
        else if (attachPoint == slideFoodAttachPoint) food.SlideFood(path, () =>
        {
            Sound.PlayIfIdle(SFX.th_mini_success, food.Transform);
            if (!Serve(food)) food.Release();
        });
        else if (attachPoint == winch.winchAttachPoint || attachPoint == wheelBarrowAttachPoint) Serve(food);
    }

    void HandleWinchTap()
    {
        if (!winch.IsAtBottom())
        {
            winch.MoveToPos(winch.bottomPos, winch.Duration);
            return;
        }
        if (winch.winchAttachPoint.Attached is Food_EATH food) Serve(food);
        winch.MoveToPos(winch.topPos, winch.Duration, -1, () => winch.CurrentStep = 0);
    }

    /// <summary>Gives it to whoever has a hand free.</summary>
    bool Serve(Food_EATH food) => Camp.GetAvailableFig() is { } figure && food.FlyTo(figure.FoodHoldPoint);

    // Another one may have taken its place behind the door.
    void HandleFoodReturned(Food_EATH food)
    {
        if (food.AttachPoint is null) food.Object.Destroy();
    }
}
