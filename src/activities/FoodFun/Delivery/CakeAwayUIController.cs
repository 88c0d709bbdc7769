namespace Mobbi.FoodFun;

/// <summary>
/// Order sheet that lists the current round's customers and their cakes. Normally small in a corner of the screen, it grows at the start
/// and end of a round. At the end, it releases a star for each customer.
/// </summary>
public sealed class CakeAwayUIController : Component
{
    public const string StarsAppear = "StarsAppearSound";
    public const string StarPop = "StarPopSound";
    public const string SheetTransition = "orderSheetTransition";
    public const string NewCustomerOrder = "newCustomerOrder";

    const float MaxScale = 4;

    /// <summary>
    /// X coordinate of the large order sheet's right edge, relative to the centre of the canvas, in canvas units. The sheet grows to the
    /// left, so that it covers as little of the van as possible.
    /// </summary>
    const float RightEdge = 700;

    /// <summary><see cref="RightEdge"/> at the end of a round, when the last customer cheers to the right of the sheet.</summary>
    const float RoundEndRightEdge = 110;

    /// <summary>Duration of the order sheet's resize animation, in seconds.</summary>
    const float ScaleTime = .5f;

    public AudioSourceAsset audioAsset = null!;

    /// <summary>Order sheet, whose position and size are animated.</summary>
    public UiRect orderSheet = null!;

    /// <summary>Position of the small order sheet.</summary>
    public UiRect orderSheetStartPoint = null!;

    /// <summary>Position of the enlarged order sheet.</summary>
    public UiRect orderSheetCenterPoint = null!;

    /// <summary>Content that is only shown on the enlarged order sheet.</summary>
    public SceneObject largeOrderSheet = null!;

    /// <summary>Close button of the enlarged order sheet.</summary>
    public SceneObject orderSheetCloseButton = null!;

    /// <summary>Picture on the small order sheet.</summary>
    public UiGroup smallOrderSheetSprite = null!;

    public CustomerOrder[] customerOrdersList = [];

    /// <summary>Star that flies to the order sheet from a customer who has received the right cake.</summary>
    public UiRect collectedStar = null!;

    public ParticleSystem collectedStarParticles = null!;

    /// <summary>Blocks touches on the street while the stars are shown at the end of a round.</summary>
    public SceneObject starCollectableBlocker = null!;

    /// <summary>Stars for the end of a round, in the order left, centre, right, and then the two positions in between.</summary>
    public StarCollection[] starCollectables = [];

    Coroutine? scaling;
    float rightEdge = RightEdge;

    /// <summary>Number of orders on the sheet, one per customer.</summary>
    int orderCount = 1;

    /// <summary>Whether the order sheet is enlarged or growing.</summary>
    public bool IsMaximized { get; private set; }

    public bool IsScaling => scaling is { IsRunning: true };

    /// <summary>Whether a round is ending. True from the round's last delivery until the next round starts.</summary>
    public bool IsRoundEnding { get; private set; }

    RoundStars Stars => field ??= new(this);

    static CakeAwayController Game => CakeAwayController.Instance!;

    UiRect RestPosition => IsMaximized ? orderSheetCenterPoint : orderSheetStartPoint;

    public void InitializeOrderSheet()
    {
        orderSheet.Object.IsActive = true;
        LayOutOrders(1);
    }

    public void OnTransitionComplete()
    {
        orderSheet.Object.IsActive = true;
        if (IsRoundEnding) BeginNextRound();
        else if (!Game.cakeAwayVan.IsDriving && !Game.IsCakeUIVisible) MaximizeOrder();
    }

    internal void BeginNextRound()
    {
        IsRoundEnding = false;
        Stars.Stop();
        LayOutOrders(orderCount);
        Game.NextRound();
    }

    public void OnTransitionAway()
    {
        MinimizeOrder();
        Stars.Stop();
        orderSheet.Object.IsActive = false;
    }

    public void MaximizeOrder()
    {
        if (IsMaximized || Game.IsDisplayingCustomers) return;
        IsMaximized = true;
        EnableLargeOrderSheet(true);
        Restart(ref scaling, ScaleOrderUI(MaxScale));
    }

    void EnableLargeOrderSheet(bool value)
    {
        orderSheetCloseButton.IsActive = value;
        largeOrderSheet.IsActive = value;
    }

    IEnumerator<Wait> ScaleOrderUI(float newScale)
    {
        // Height of the arc in which the order sheet moves between its corner and its large position, in canvas units.
        const float SheetArcHeight = 100;
        // Duration of the fade of the picture on the small order sheet, in seconds.
        const float FadeTime = .4f;
        var start = orderSheet.AnchoredPosition;
        float size = orderSheet.Transform.LocalScale.X;
        float alpha = smallOrderSheetSprite.Alpha;
        audioAsset.Play(SheetTransition);
        yield return Over(ScaleTime, progress =>
        {
            var position = Vector2.Lerp(start, GetPosition(RestPosition), progress);
            orderSheet.AnchoredPosition = position.Add(y: SheetArcHeight * Curves.Arc(progress));
            orderSheet.Transform.LocalScale = new(float.Lerp(size, newScale, progress));
            smallOrderSheetSprite.Alpha = Blend.Lerp(alpha, IsMaximized ? 0 : 1, progress * ScaleTime / FadeTime);
        });
        EnableLargeOrderSheet(IsMaximized);
    }

    static Vector2 GetPosition(UiRect point) => point.Transform.LocalPosition.AsVector2();

    public void MinimizeOrder()
    {
        const float MinScale = 1;
        if (!IsMaximized || Game.IsDisplayingCustomers) return;
        IsMaximized = false;
        Restart(ref scaling, ScaleOrderUI(MinScale));
        Game.cakeAwayLady.WaveAtCamera();
    }

    /// <summary>
    /// Enlarges or shrinks the order sheet when the player taps anywhere on it, so that small children do not have to hit the close button.
    /// </summary>
    public void Toggle()
    {
        Game.ResetTimeout();
        if (IsMaximized) MinimizeOrder();
        else MaximizeOrder();
    }

    public void HighlightCloseButton()
    {
        if (!IsMaximized || IsRoundEnding) return;
        audioAsset.Play("time_out_prompt");
        orderSheetCloseButton.Transform.PunchScale(new(.45f), seconds: 1.2f, vibrato: 4);
    }

    /// <summary>Clears the order sheet, resizes it for a number of orders, and lays them out side by side.</summary>
    public void LayOutOrders(int count)
    {
        orderCount = count;
        audioAsset.ResetAudio(NewCustomerOrder);
        foreach (var (i, order) in customerOrdersList.Index()) order.ResetToColumn(i - (count - 1) / 2f);
    }

    public void SetOrderSheetCustomers(int index, Texture customerSprite, Texture orderSprite)
    {
        audioAsset.Play(NewCustomerOrder);
        customerOrdersList[index].ShowOrder(customerSprite, orderSprite);
    }

    /// <summary>Marks a customer's order as delivered by showing its star.</summary>
    /// <param name="index">Index of the order on the sheet.</param>
    public void StarTickCustomer(int index) => customerOrdersList[index].star.IsActive = true;

    public void CollectCustomerStar(Vector3 starSpawnWorldPosition) =>
        RunCoroutine(new CustomerStarFlight(this).MoveStarToOrderSheet(starSpawnWorldPosition));

    public void EndRound(int count)
    {
        IsRoundEnding = true;
        Stars.Begin(count);
    }

    /// <summary>
    /// Updates the width and position of the order sheet every frame, because its corner moves when the window is resized.
    /// </summary>
    protected override void OnLateUpdate()
    {
        // Width of the small order sheet, in canvas units.
        const float SmallWidth = 310;
        // Total width of the left and the right margin of the large order sheet, in canvas units.
        const float Margins = 46;
        // Speed at which the order sheet changes its width, in canvas units per second.
        const float WideningSpeed = 600;
        // Speed at which the large order sheet moves to the side, in canvas units per second.
        const float SideSpeed = 1200;
        float targetWidth = IsMaximized ? orderCount * CustomerOrder.Width + Margins : SmallWidth;
        orderSheet.Width = orderSheet.Width.MoveToward(targetWidth, WideningSpeed * Time.Delta);
        rightEdge = rightEdge.MoveToward(IsRoundEnding ? RoundEndRightEdge : RightEdge, SideSpeed * Time.Delta);
        float halfWidth = MaxScale / 2 * orderSheet.Width;
        float leftmostX = halfWidth - this.Require<UiRect>().Width / 2;
        float centerX = MathF.Max(rightEdge - halfWidth, leftmostX);
        orderSheetCenterPoint.AnchoredPosition = orderSheetCenterPoint.AnchoredPosition.With(x: centerX);
        if (!IsScaling) orderSheet.AnchoredPosition = GetPosition(RestPosition);
    }
}
