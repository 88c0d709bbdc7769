namespace Mobbi.AmusementPark;

/// <summary>
/// Train above the board of the gear puzzle. It enters when a level begins, waits at its stop until the large gear pushes it, and drives
/// off by itself at the end of the track.
/// </summary>
sealed class GearPuzzle_Train : Component, IPointerDown
{
    public enum TrainStateID
    {
        None,
        Entering,
        Driving,
        Exiting,
    }

    /// <summary>Speed of the train at a gear speed of 1, in board units per second.</summary>
    public float speed = 40;

    /// <summary>Rotation of the train's wheels per unit of distance travelled, in degrees.</summary>
    public float wheelSpeedMultiplier = 1;

    public Transform[] wheelTransforms = [];
    public Ease easeOut = Ease.OutQuad;

    /// <summary>Stop where the train waits until the large gear pushes it.</summary>
    public Transform stopPoint = null!;

    /// <summary>Point on the track where the train starts to drive off by itself.</summary>
    public Transform endPoint = null!;

    public Transform driverArmPivot = null!;
    public Transform kidArmPivot = null!;
    public GearPuzzle_Chimney chimneyPivot = null!;

    /// <summary>Rotation of the train driver's arm when raised to wave, as Euler angles in degrees.</summary>
    public Vector3 driverWaveTarget = new(0, 0, 47.5f);

    /// <summary>Rotation of the train passenger's arm when raised to wave, as Euler angles in degrees.</summary>
    public Vector3 kidWaveTarget = new(0, 0, -40);

    TrainEngineSound engineSound = null!;
    TrainPassengers passengers = null!;
    TrainJourney journey = null!;
    Vector3 previousPosition;
    Coroutine? delayedPrompt;

    public TrainStateID State => journey.State;

    public bool IsVisible => journey.IsVisible;

    /// <summary>Whether the train has arrived on the track, where the gears can push it.</summary>
    public bool IsDriving => State == TrainStateID.Driving;

    /// <summary>Whether the train has arrived but cannot be pushed yet, because some gears of the level are missing.</summary>
    public bool IsWaitingForGears => IsDriving && !Game.IsGearsComplete;

    static GearsPuzzleController Game => GearsPuzzleController.Instance;

    bool HasMoved => Vector3.DistanceSquared(Transform.LocalPosition, previousPosition) >= 1e-10f;

    protected override void OnCreated()
    {
        engineSound = new(this);
        passengers = new(this);
        journey = new(this, engineSound, passengers);
    }

    protected override void OnStarted() => previousPosition = Transform.LocalPosition;

    /// <summary>Moves the train off-screen.</summary>
    public void SetOffScreen() => journey.SetOffScreen();

    /// <summary>Stops the train at its current position, together with its sound and smoke.</summary>
    public void Halt() => journey.Halt();

    /// <summary>Makes the train drive into view, unless it is already there.</summary>
    /// <param name="onArrived">Called when the train has arrived, or immediately if it was already there.</param>
    public void DriveOn(Action? onArrived) => journey.DriveOn(onArrived);

    /// <summary>Pushes the train for one frame. Has no effect until all gears of the level are in place.</summary>
    /// <param name="gearSpeed">Speed of the gears, which is multiplied by <see cref="speed"/>. Negative values push the train
    /// forward.</param>
    public void Move(float gearSpeed)
    {
        if (!Game.IsGearsComplete || !IsDriving) return;
        chimneyPivot.StopMoving();
        chimneyPivot.AdvancePuffing(gearSpeed);
        engineSound.SetEngineLoopPitch(gearSpeed);
        // The large gear also pushes the train while it moves to prompt the player. Resetting the timeout would end the prompt immediately.
        if (Game.MainLargeGear is not { IsTimeoutActive: true }) Game.ResetTimeout();
        var position = Transform.LocalPosition;
        float x = position.X - speed * GearsPuzzleController.BoardUnit * gearSpeed * Time.Delta;
        var track = journey.Track;
        Transform.LocalPosition = position with { X = Math.Clamp(x, track.enterOffscreenPoint.X, track.driveOffTrigger.X) };
        if (HasMoved) passengers.PassengersWave();
        if (x >= track.driveOffTrigger.X) journey.DriveOff();
    }

    /// <summary>Cancels the train's automatic return to its stop. Called when the player turns a gear.</summary>
    public void StopDrivingCoroutine() => journey.Interrupt();

    /// <summary>Returns the train to its stop if it was pushed back past it. Called when the player stops turning the gears.</summary>
    public void ReturnOnScreen() => journey.ReturnToStop();

    /// <summary>Plays the train's engine sound, unless the gears are turning without pushing the train.</summary>
    public void PlayEngineLoop(float pitch)
    {
        if (!IsWaitingForGears && Game.IsActiveScene) engineSound.Play(pitch);
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        chimneyPivot.StartTapPuffs();
        if (Game.MainLargeGear is { IsTimeoutActive: false }) PromptIdlePlayer();
    }

    // Prompts the player to do the next step after a short delay, unless the player has interacted in the meantime.
    void PromptIdlePlayer()
    {
        int timeoutID = Game.TimeoutID;
        After(ref delayedPrompt, seconds: 1, () =>
        {
            bool hasPlayerActed = Game.TimeoutID != timeoutID;
            if (hasPlayerActed || !Game.IsActiveScene) return;
            Game.ResetTimeout();
            Game.HandleTimeOut();
        });
    }

    protected override void OnLateUpdate()
    {
        if (IsVisible) chimneyPivot.DecreaseSmokeParticles();
        if (!HasMoved) return;
        float angle = wheelSpeedMultiplier * (previousPosition.X - Transform.LocalPosition.X);
        foreach (var wheel in wheelTransforms) wheel.RotateInWorld(z: angle);
        previousPosition = Transform.LocalPosition;
    }
}
