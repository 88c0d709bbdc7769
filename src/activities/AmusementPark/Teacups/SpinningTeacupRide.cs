namespace Mobbi.AmusementPark;

/// <summary>
/// Turntable with the teacups. It is a gear that meshes with a smaller gear, and the player can turn either one. The teacup in front is the
/// active cup.
/// </summary>
sealed class SpinningTeacupRide : Component
{
    const float DegreesPerSecond = 75;
    const float FullTurn = 360;

    /// <summary>Duration of the teacups' spin when the player starts to drag a gear, in seconds.</summary>
    const float DragSpinTime = 1;

    public AP_Gear largeGear = null!;
    public AP_Gear smallGear = null!;
    public List<SpinningTeacup> seats = [];

    int activeIndex;
    Coroutine? rotation;

    public SpinningTeacup ActiveCup => seats[activeIndex];

    public TeacupTottle? ActiveTottle => ActiveCup.GetTottle();

    static SpinningTeacupsSceneController Game => SpinningTeacupsSceneController.Instance;

    protected override void OnStarted()
    {
        foreach (var gear in (AP_Gear[])[largeGear, smallGear])
        {
            gear.OnTap += HandleGearTap;
            gear.OnDragBegin += HandleGearDragBegin;
            gear.OnDragEnd += HandleGearDragEnd;
        }
    }

    public bool IsActiveCup(SpinningTeacup cup) => cup == ActiveCup;

    public void SetSeatsToFaceCamera(bool value)
    {
        foreach (var cup in seats) cup.AutoFaceCamera = value;
    }

    public void SetInteractive(bool value)
    {
        smallGear.IsTouchable = value;
        largeGear.IsTouchable = value;
        foreach (var cup in seats) cup.SetInteractive(value);
    }

    /// <summary>Rotates the turntable the shorter way round to bring a teacup to the front.</summary>
    /// <param name="onComplete">Called when the teacup is in front.</param>
    /// <param name="isImmediate">Whether to skip the animation.</param>
    public void RotateToCup(SpinningTeacup cup, Action? onComplete = null, bool isImmediate = false)
    {
        activeIndex = seats.IndexOf(cup);
        float angle = Angle.Difference(largeGear.Transform.LocalEulerAngles.Y, cup.frontRotation);
        float duration = isImmediate ? 0 : MathF.Abs(angle) / DegreesPerSecond;
        Restart(ref rotation, Turn(angle, duration, Ease.OutQuad, onComplete));
    }

    IEnumerator<Wait> Turn(float degrees, float duration, Ease ease, Action? onComplete)
    {
        // The angle is counted here, because the rotation of the turntable does not include full turns.
        float previousAngle = 0;
        yield return Over(duration, progress =>
        {
            float angle = degrees * ease.Evaluate(progress);
            largeGear.Rotate(angle - previousAngle);
            previousAngle = angle;
        });
        onComplete?.Invoke();
    }

    public SpinningTeacup NearestCupToCamera()
    {
        var camera = Camera.GetCameraOf(this).Transform.Position;
        return seats.MinBy(cup => Vector3.DistanceSquared(cup.Transform.Position, camera))!;
    }

    public void RotateToNearestCup() => RotateToCup(NearestCupToCamera());

    public void NextCup()
    {
        Game.ResetTimeout();
        RotateToCup(seats[(activeIndex + 1) % seats.Count]);
    }

    /// <summary>
    /// Rotates the turntable several times with music, while the teacups spin. The player cannot touch the ride meanwhile.
    /// </summary>
    /// <param name="duration">Duration of the rotation, in seconds.</param>
    /// <param name="turns">Number of full turns.</param>
    public void PerformCelebrationRotation(float duration, int turns, Action? onComplete)
    {
        Game.PlayAudio(SpinningTeacupsSceneController.AudioId.CelebrationMusic);
        SetInteractive(false);
        foreach (var cup in seats) cup.Spin(duration, GameRandom.Range(1.8f, 2.6f) * turns * -FullTurn);
        Restart(ref rotation, Turn(turns * FullTurn, duration, Ease.InOutQuad, EndCelebration));

        void EndCelebration()
        {
            foreach (var cup in seats) cup.GetTottle()?.ResetNeck();
            SetInteractive(true);
            onComplete?.Invoke();
        }
    }

    void HandleGearTap(ITouchable gear) => NextCup();

    void HandleGearDragBegin(ITouchable gear, PointerEvent pointer)
    {
        Game.CancelTimeout();
        foreach (var cup in seats) cup.Spin(DragSpinTime, GameRandom.Happens(.5f) ? -FullTurn : FullTurn);
        rotation?.Stop();
    }

    void HandleGearDragEnd(ITouchable gear, PointerEvent pointer)
    {
        Game.ResetTimeout();
        RotateToNearestCup();
    }
}
