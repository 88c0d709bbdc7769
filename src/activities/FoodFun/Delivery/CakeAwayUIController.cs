namespace Mobbi.FoodFun;

/// <summary>
/// The order sheet: who wants which cake in this round. It rests small in a corner and is large at the start of a round and at its end,
/// when a star rises from it for each customer.
/// </summary>
public sealed class CakeAwayUIController : Component
{
    public const string StarsAppear = "StarsAppearSound";
    public const string StarPop = "StarPopSound";
    public const string SheetTransition = "orderSheetTransition";
    public const string NewCustomerOrder = "newCustomerOrder";

    const float MaxScale = 4;
    const float MinScale = 1;

    /// <summary>The width of the small sheet, what the large one has beside its entries, and units a second between the two.⧉3</summary>
    const float SmallWidth = 310;
    const float Margins = 46;
    const float WideningSpeed = 600;

    /// <summary>
    /// From the middle of the canvas to the right edge of the large sheet: the fewer its entries, the more is seen of the van.
    /// </summary>
    const float RightEdge = 700;

    public AudioSourceAsset audioAsset = null!;

    /// <summary>The sheet, and its two places.⧉3</summary>
    public UiRect orderSheet = null!;
    public UiRect orderSheetStartPoint = null!;
    public UiRect orderSheetCenterPoint = null!;

    /// <summary>What only the large sheet shows.⧉2</summary>
    public SceneObject largeOrderSheet = null!;
    public SceneObject orderSheetCloseButton = null!;

    /// <summary>The picture on the small sheet.</summary>
    public UiGroup smallOrderSheetSprite = null!;

    public CustomerOrder[] customerOrdersList = [];

    /// <summary>The star that flies from a happy customer into the sheet.</summary>
    public UiRect collectedStar = null!;

    public ParticleSystem collectedStarParticles = null!;

    /// <summary>Keeps fingers off the street while the stars are out.</summary>
    public SceneObject starCollectableBlocker = null!;

    /// <summary>Left, middle and right, and the two between them.</summary>
    public StarCollection[] starCollectables = [];

    Coroutine? scaling;
    int entries = 1;
    Coroutine? roundEnd;

    /// <summary>It is large, or growing.</summary>
    public bool IsMaximized { get; private set; }

    public bool IsScaling { get; private set; }

    /// <summary>From the last cake of a round until the next round is asked for.</summary>
    public bool IsRoundEnding => roundEnd is not null;

    static CakeAwayController Game => CakeAwayController.Instance!;

    UiRect RestPosition => IsMaximized ? orderSheetCenterPoint : orderSheetStartPoint;

    public void InitializeOrderSheet()
    {
        orderSheet.Object.IsActive = true;
        MakeRoomFor(1);
    }

    public void OnTransitionComplete()
    {
        orderSheet.Object.IsActive = true;
        if (IsRoundEnding) BeginNextRound();
        else if (!Game.cakeAwayVan.IsDriving && !Game.IsCakeUIVisible) MaximizeOrder();
    }

    public void OnTransitionAway()
    {
        roundEnd?.Stop();
        MinimizeOrder();
        foreach (var star in starCollectables) star.Hide();
        starCollectableBlocker.IsActive = false;
        orderSheet.Object.IsActive = false;
    }

    public void MaximizeOrder()
    {
        if (IsMaximized || Game.IsDisplayingCustomers) return;
        IsMaximized = true;
        EnableLargeOrderSheet(true);
        Restart(ref scaling, ScaleOrderUI(MaxScale));
    }

    public void MinimizeOrder()
    {
        if (!IsMaximized || Game.IsDisplayingCustomers) return;
        IsMaximized = false;
        Restart(ref scaling, ScaleOrderUI(MinScale));
        Game.cakeAwayLady.WaveAt(Camera.For(this).Transform);
    }

    /// <summary>A tap anywhere on the sheet: nobody has to find the button.</summary>
    public void Toggle()
    {
        Game.ResetTimeout();
        if (IsMaximized) MinimizeOrder();
        else MaximizeOrder();
    }

    public void PointAtCloseButton()
    {
        if (!IsMaximized || IsRoundEnding) return;
        audioAsset.Play("time_out_prompt");
        orderSheetCloseButton.Transform.PunchScale(new(.45f), 1.2f, vibrato: 4);
    }

    /// <summary>Wipes the sheet, makes it wide enough for so many entries, and puts those side by side.</summary>
    public void MakeRoomFor(int count)
    {
        entries = count;
        audioAsset.ResetAudio(NewCustomerOrder);
        foreach (var (i, entry) in customerOrdersList.Index()) entry.Wipe(i - (count - 1) / 2f);
    }

    public void SetOrderSheetCustomers(int count, Texture customerSprite, Texture orderSprite)
    {
        audioAsset.Play(NewCustomerOrder);
        customerOrdersList[count].Write(customerSprite, orderSprite);
    }

    public void StarTickCustomer(int nextTick) => customerOrdersList[nextTick].star.IsActive = true;

    public void CollectCustomerStar(Vector3 starSpawnWorldPosition) => Run(MoveStarToOrderSheet(starSpawnWorldPosition));

    public void EndRound(int count) => roundEnd = Run(StarCollection(count));

    /// <summary>The corner moves with the edges of the window.</summary>
    protected override void OnLateUpdate()
    {
        orderSheet.Width = orderSheet.Width.MoveToward(IsMaximized ? entries * CustomerOrder.Width + Margins : SmallWidth,
            WideningSpeed * Time.Delta);
        orderSheetCenterPoint.AnchoredPosition =
            orderSheetCenterPoint.AnchoredPosition.With(x: RightEdge - MaxScale / 2 * orderSheet.Width);
        if (!IsScaling) orderSheet.AnchoredPosition = PositionOf(RestPosition);
    }

    static Vector2 PositionOf(UiRect point) => point.Transform.LocalPosition.AsVector2();

    void EnableLargeOrderSheet(bool value) => largeOrderSheet.IsActive = orderSheetCloseButton.IsActive = value;

    void BeginNextRound()
    {
        roundEnd?.Stop();
        roundEnd = null;
        foreach (var star in starCollectables) star.Hide();
        starCollectableBlocker.IsActive = false;
        MakeRoomFor(entries);
        Game.NextRound();
    }

    IEnumerator<Wait> ScaleOrderUI(float newScale)
    {
        var start = orderSheet.AnchoredPosition;
        float size = orderSheet.Transform.LocalScale.X;
        float alpha = smallOrderSheetSprite.Alpha;
        IsScaling = true;
        audioAsset.Play(SheetTransition);
        yield return Over(.5f, progress =>
        {
            orderSheet.AnchoredPosition = Vector2.Lerp(start, PositionOf(RestPosition), progress).Add(y: 100 * Curves.Arc(progress));
            orderSheet.Transform.LocalScale = new(float.Lerp(size, newScale, progress));
            smallOrderSheetSprite.Alpha = Blend.Lerp(alpha, IsMaximized ? 0 : 1, progress * .5f / .4f);
        });
        EnableLargeOrderSheet(IsMaximized);
        IsScaling = false;
    }

    IEnumerator<Wait> MoveStarToOrderSheet(Vector3 worldPosition)
    {
        bool MayFly() => !IsMaximized && Game.IsActiveScene;
        var pixel = Camera.For(this).ToScreen(worldPosition).AsVector2();
        if (!MayFly() || collectedStar.RequireAbove<UiRoot>().Rect.ToLocal(pixel) is not { } start) yield break;
        collectedStar.Object.IsActive = true;
        collectedStarParticles.Play();
        if (!Game.cakeAwayVan.IsDriving) audioAsset.Play(StarsAppear);
        yield return Over(1.5f,
            progress => Show(start.Add(y: -62.5f * Curves.Arc(progress)), .8f * progress + .6f * Curves.Arc(progress),
            angle: 960 * 1.5f * progress),
            asLongAs: () => MayFly() && !Game.cakeAwayVan.IsDriving);
        yield return Over(1,
            progress => Show(Vector2.Lerp(start, PositionOf(orderSheetStartPoint), progress).Add(y: -250 * Curves.Arc(progress)),
            1 - progress, angle: 0),
            asLongAs: () => MayFly());
        collectedStarParticles.Stop();
        collectedStar.Object.IsActive = false;

        void Show(Vector2 position, float size, float angle)
        {
            collectedStar.AnchoredPosition = position;
            collectedStar.Transform.LocalScale = new(size * MathF.Cos(float.DegreesToRadians(angle)), size, 1);
            collectedStarParticles.Transform.Position = collectedStar.PointBefore(-.5f);
        }
    }

    IEnumerator<Wait> StarCollection(int count)
    {
        starCollectableBlocker.IsActive = true;
        audioAsset.Play(StarsAppear);
        MaximizeOrder();
        yield return Wait.Seconds(1);
        var stars = starCollectables.Skip(count switch { 1 => 1, 2 => 3, _ => 0 }).Take(count).ToList();
        foreach (var (entry, star) in customerOrdersList.Zip(stars))
        {
            entry.SpinAway();
            star.SpawnStar(star.Transform.PointFromWorld(entry.Transform.Position) with { Z = 0 });
            audioAsset.Play(StarsAppear);
            yield return Wait.Seconds(.5f);
        }
        MinimizeOrder();
        roundEnd = Run(StarWave(stars));
    }

    IEnumerator<Wait> StarWave(List<StarCollection> stars)
    {
        foreach (var star in stars)
        {
            star.IsWaving = true;
            yield return Wait.Seconds(.4f);
        }
        yield return Wait.Seconds(3.5f);
        foreach (var star in stars) star.IsWaving = false;
        foreach (var star in stars)
        {
            star.RemoveStar();
            audioAsset.Play(StarPop);
            yield return Wait.Seconds(.4f);
        }
        yield return Wait.While(() => stars.Exists(static star => star.IsActive));
        BeginNextRound();
    }
}
