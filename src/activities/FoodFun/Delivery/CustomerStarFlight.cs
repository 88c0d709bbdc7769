namespace Mobbi.FoodFun;

/// <summary>Animation of the star awarded for the right cake. Spins above the customer, then flies to the small order sheet.</summary>
sealed class CustomerStarFlight(CakeAwayUIController sheet)
{
    // Heights of the arcs in which the star moves, in canvas units. Negative values bend downwards.
    const float SpinArcHeight = -62.5f;
    const float FlightArcHeight = -250;

    const float SpinSeconds = 1.5f;

    const float DegreesPerSecond = 960;

    readonly UiRect star = sheet.collectedStar;
    readonly ParticleSystem trail = sheet.collectedStarParticles;

    /// <summary>Whether the star can fly, which requires the small order sheet to be visible.</summary>
    bool CanFly => !sheet.IsMaximized && CakeAwayController.Instance.IsActiveScene;

    static bool IsVanDriving => CakeAwayController.Instance.cakeAwayVan.IsDriving;

    public IEnumerator<Wait> MoveStarToOrderSheet(Vector3 worldPosition)
    {
        var pixel = Camera.GetCameraOf(sheet).ToScreen(worldPosition).AsVector2();
        if (!CanFly || star.RequireInParents<UiRoot>().Rect.PixelToLocal(pixel) is not { } start) yield break;
        star.Object.IsActive = true;
        trail.Play();
        if (!IsVanDriving) sheet.audioAsset.Play(CakeAwayUIController.StarsAppear);
        yield return Spin(start);
        yield return FlyToCorner(start);
        trail.Stop();
        star.Object.IsActive = false;
    }

    Wait Spin(Vector2 start) => sheet.Over(SpinSeconds, progress =>
    {
        var position = start.Add(y: SpinArcHeight * Curves.Arc(progress));
        float size = .8f * progress + .6f * Curves.Arc(progress);
        Show(position, size, angle: DegreesPerSecond * SpinSeconds * progress);
    }, asLongAs: () => CanFly && !IsVanDriving);

    void Show(Vector2 position, float size, float angle)
    {
        star.AnchoredPosition = position;
        star.Transform.LocalScale = new(size * MathF.Cos(float.DegreesToRadians(angle)), size, 1);
        trail.Transform.Position = star.GetPointInFront(-.5f);
    }

    Wait FlyToCorner(Vector2 start) => sheet.Over(1, progress =>
    {
        var corner = sheet.orderSheetStartPoint.Transform.LocalPosition.AsVector2();
        var position = Vector2.Lerp(start, corner, progress).Add(y: FlightArcHeight * Curves.Arc(progress));
        Show(position, size: 1 - progress, angle: 0);
    }, asLongAs: () => CanFly);
}
