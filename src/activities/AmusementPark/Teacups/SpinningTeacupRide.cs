namespace Mobbi.AmusementPark;

/// <summary>
/// The turntable. It is a gear itself, and a small one beside it turns it too; the cup in front is the one that is played with.
/// </summary>
sealed class SpinningTeacupRide : Component
{
    const float DegreesPerSecond = 75;

    public AP_Gear largeGear = null!;
    public AP_Gear smallGear = null!;
    public List<SpinningTeacup> seats = [];

    int teacupIndex;
    Coroutine? rotate;

    public SpinningTeacup ActiveCup => seats[teacupIndex];

    public TeacupTottle? ActiveTottle => ActiveCup.GetTottle();

    static SpinningTeacupsSceneController Game => SpinningTeacupsSceneController.Instance;

    public bool IsActiveCup(SpinningTeacup cup) => cup == ActiveCup;

    public void SetSeatsToFaceCamera(bool value)
    {
        foreach (var seat in seats) seat.AutoFaceCamera = value;
    }

    public void SetInteractive(bool value)
    {
        smallGear.IsTouchable = value;
        largeGear.IsTouchable = value;
        foreach (var seat in seats) seat.SetInteractive(value);
    }

    /// <summary>The shorter way round.</summary>
    public void RotateToCup(SpinningTeacup cup, Action? callback = null, bool immediate = false)
    {
        teacupIndex = seats.IndexOf(cup);
        float way = Angle.Difference(largeGear.Transform.LocalAngles.Y, cup.frontRotation);
        Restart(ref rotate, Turn(way, immediate ? 0 : MathF.Abs(way) / DegreesPerSecond, Ease.OutQuad, callback));
    }

    public SpinningTeacup NearestCupToCamera()
    {
        var camera = Camera.For(this).Transform.Position;
        return seats.MinBy(seat => Vector3.DistanceSquared(seat.Transform.Position, camera))!;
    }

    public void RotateToNearestCup() => RotateToCup(NearestCupToCamera());

    public void NextCup()
    {
        Game.ResetTimeout();
        RotateToCup(seats[(teacupIndex + 1) % seats.Count]);
    }

    public void PerformCelebrationRotation(float duration, int evolutions, Action? onComplete)
    {
        Game.PlayAudio(SpinningTeacupsSceneController.AudioId.CelebrationMusic);
        SetInteractive(false);
        foreach (var seat in seats) seat.Spin(duration, Chance.Range(1.8f, 2.6f) * evolutions * -360);
        Restart(ref rotate, Turn(evolutions * 360, duration, Ease.InOutQuad, () =>
        {
            foreach (var seat in seats) seat.GetTottle()?.ResetNeck();
            SetInteractive(true);
            onComplete?.Invoke();
        }));
    }

    protected override void OnStarted()
    {
        foreach (var gear in (AP_Gear[])[largeGear, smallGear])
        {
            gear.OnTap += HandleGearTap;
            gear.OnDragBegin += HandleGearDragBegin;
            gear.OnDragEnd += HandleGearDragEnd;
        }
    }

    void HandleGearTap(ITouchable gear) => NextCup();

    void HandleGearDragBegin(ITouchable gear, PointerEvent pointer)
    {
        Game.CancelTimeout();
        foreach (var seat in seats) seat.Spin(1, Chance.Happens(.5f) ? -360 : 360);
        rotate?.Stop();
    }

    void HandleGearDragEnd(ITouchable gear, PointerEvent pointer)
    {
        Game.ResetTimeout();
        RotateToNearestCup();
    }

    IEnumerator<Wait> Turn(float degrees, float duration, Ease ease, Action? onComplete)
    {
        // Counted on, and not read from the turntable, so that no turn gets lost.
        float angle = 0;
        yield return Over(duration, progress =>
        {
            float now = degrees * ease.Evaluate(progress);
            largeGear.Rotate(now - angle);
            angle = now;
        });
        onComplete?.Invoke();
    }
}
