using Mobbi.Paths;

namespace Mobbi.Treehouse;

/// <summary>
/// Supply of food for the camp. The larder in the tree never runs out of food, which travels down in the basket or on the slide, and is
/// then given to a figure.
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

    /// <summary>Path down the slide.</summary>
    public WayPath path = null!;

    Coroutine? closing;

    static SceneController_EATH Camp => SceneController_EATH.Instance;

    /// <summary>Puts food behind the door of the larder, if there is none.</summary>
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

    /// <summary>Called when the player leaves. Closes the door and stops the basket, which is not reset as long as it is visible.</summary>
    public void Leave()
    {
        closing?.Stop();
        winch.Halt();
        InfiniteFoodDoor.CloseDoor(InstantiateFood, isSilent: true);
    }

    /// <summary>Moves the basket up, and puts food behind the door.</summary>
    public void Prepare()
    {
        winch.ResetWinchPosition();
        InstantiateFood();
    }

    /// <summary>Draws the player's attention to the food behind the door, and to the basket if it has to come up first.</summary>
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
        InfiniteFoodAttachPoint.OnItemDetached += (_, _) => After(ref closing, OpenTime, CloseDoor);
    }

    void CloseDoor() => InfiniteFoodDoor.CloseDoor(InstantiateFood);

    void HandleFoodTap(Food_EATH food)
    {
        var attachPoint = food.AttachPoint;
        if (attachPoint == InfiniteFoodAttachPoint) LowerInBasket(food);
        else if (attachPoint == slideFoodAttachPoint) food.SlideFood(path, () => HandleFoodSlid(food));
        else if (attachPoint == winch.winchAttachPoint || attachPoint == wheelBarrowAttachPoint) Serve(food);
    }

    void LowerInBasket(Food_EATH food)
    {
        bool isBasketReady = !winch.IsOccupied && !winch.IsMoving && !winch.IsAtBottom();
        if (isBasketReady) food.FlyTo(winch.winchAttachPoint, () => winch.MoveToPos(winch.bottomPos, winch.Duration));
        else AskFor(food);
    }

    void HandleFoodSlid(Food_EATH food)
    {
        Sound.PlayIfIdle(SFX.th_mini_success, food.Transform);
        if (!Serve(food)) food.Release();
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

    /// <summary>Gives food to a figure with free hands. Returns false if there is none.</summary>
    bool Serve(Food_EATH food) => Camp.GetAvailableFig() is { } figure && food.FlyTo(figure.FoodHoldPoint);

    // Other food may be behind the door now.
    void HandleFoodReturned(Food_EATH food)
    {
        if (food.AttachPoint is null) food.Object.Destroy();
    }
}
