using Mobbi.Paths;

namespace Mobbi.Treehouse;

/// <summary>
/// Larder in the oak, with an endless supply of food for the figures at the campfire. Food comes down in the basket or on the slide, then
/// flies to a figure.
/// </summary>
public sealed class Larder : Component
{
    const float OpenTime = 3;
    const float CrankTime = 2;

    public List<Food_EATH> FoodTemplates = [];
    public AttachPoint InfiniteFoodAttachPoint = null!;
    public AttachPoint slideFoodAttachPoint = null!;
    public AttachPoint wheelBarrowAttachPoint = null!;
    public PassageDoor InfiniteFoodDoor = null!;
    public WinchSystem_TH winch = null!;

    /// <summary>Path that food follows down the slide.</summary>
    public WayPath path = null!;

    Coroutine? closing;

    /// <summary>Food waiting behind the open larder door, or null.</summary>
    public BaseProp? OfferedFood => InfiniteFoodDoor.IsFullyOpen ? InfiniteFoodAttachPoint.Attached as BaseProp : null;

    static SceneController_EATH Camp => SceneController_EATH.Instance;

    protected override void OnStarted()
    {
        winch.IsDraggable = false;
        winch.OnTap += _ => HandleWinchTap();
        winch.coil?.IsDraggable = false;
        winch.coil?.OnTap += _ => HandleCrankTap();
        InfiniteFoodDoor.OnClose += () => closing?.Stop();
        InfiniteFoodDoor.OnFullyClose += InstantiateFood;
        InfiniteFoodAttachPoint.OnItemDetached += (_, _) => After(ref closing, OpenTime, CloseDoor);
    }

    void HandleWinchTap()
    {
        if (!winch.IsAtBottom())
        {
            LowerBasket();
            return;
        }
        if (winch.winchAttachPoint.Attached is Food_EATH food) TryServe(food);
        RaiseBasket();
    }

    // Lowers the basket step by step. From the ground, the basket can only go up.
    void HandleCrankTap()
    {
        bool isOnGround = Vector3.Distance(winch.Transform.Position, winch.bottomPos.Position) < .01f;
        if (isOnGround) HandleWinchTap();
        else winch.MoveDownSteps(1, CrankTime);
    }

    void LowerBasket() => winch.MoveToPos(winch.bottomPos, winch.Duration);

    /// <summary>Hands food to a figure with empty hands. Returns false if no figure is available.</summary>
    bool TryServe(Food_EATH food) => Camp.GetAvailableFig() is { } figure && food.FlyTo(figure.FoodHoldPoint);

    void RaiseBasket() => winch.MoveToPos(winch.topPos, winch.Duration, coilRotation: -1, () => winch.CurrentStep = 0);

    /// <summary>Puts random food behind the larder door, unless there is some already.</summary>
    void InstantiateFood()
    {
        if (InfiniteFoodAttachPoint.Attached is not null) return;
        var food = GameRandom.Pick(FoodTemplates).Object.Copy(position: InfiniteFoodAttachPoint.Transform.Position, isActive: true)
            .Require<Food_EATH>();
        food.AddAttachPoints([slideFoodAttachPoint, .. Camp.figs.Select(static figure => figure.FoodHoldPoint), winch.winchAttachPoint,
            InfiniteFoodAttachPoint, wheelBarrowAttachPoint]);
        food.AttachToPoint(InfiniteFoodAttachPoint);
        food.OnTap += _ => HandleFoodTap(food);
        food.OnReturnedToOriginalPosition += _ => HandleFoodReturned(food);
    }

    void HandleFoodTap(Food_EATH food)
    {
        var attachPoint = food.AttachPoint;
        if (attachPoint == InfiniteFoodAttachPoint) LowerInBasket(food);
        else if (attachPoint == slideFoodAttachPoint) food.SlideFood(path, () => HandleFoodSlid(food));
        else if (attachPoint == winch.winchAttachPoint || attachPoint == wheelBarrowAttachPoint) TryServe(food);
    }

    void LowerInBasket(Food_EATH food)
    {
        bool isBasketReady = !winch.IsOccupied && !winch.IsMoving && !winch.IsAtBottom();
        if (isBasketReady) food.FlyTo(winch.winchAttachPoint, LowerBasket);
        else PromptFood(food);
    }

    void HandleFoodSlid(Food_EATH food)
    {
        Sound.PlayIfIdle(SFX.th_mini_success, food.Transform);
        if (!TryServe(food)) food.Release();
    }

    // Destroys returned food if other food has taken its place behind the door in the meantime.
    static void HandleFoodReturned(Food_EATH food)
    {
        if (food.AttachPoint is null) food.Object.Destroy();
    }

    void CloseDoor() => InfiniteFoodDoor.CloseDoor(InstantiateFood);

    /// <summary>
    /// Closes the larder door and stops the basket where it is. Called when the player leaves, while the basket is still visible.
    /// </summary>
    public void StopMovements()
    {
        closing?.Stop();
        winch.Halt();
        InfiniteFoodDoor.CloseDoor(InstantiateFood, isSilent: true);
    }

    /// <summary>Resets the larder: moves the basket to the top and restocks the food behind the door.</summary>
    public void Prepare()
    {
        winch.ResetWinchPosition();
        InstantiateFood();
    }

    /// <summary>
    /// Prompts the player to use the larder by making the food wobble. If the basket has to come up first, it wobbles too.
    /// </summary>
    public void PromptFood(BaseProp food)
    {
        food.Wobble();
        if (winch.IsAtBottom() && !winch.IsMoving) winch.Wobble();
    }
}
