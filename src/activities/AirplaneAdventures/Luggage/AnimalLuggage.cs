using AudioId = Mobbi.AirplaneAdventures.LoadsOfLuggageController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Animal that travels as luggage. It matches none of the carts, and hops away when put down or tapped three times.</summary>
public sealed class AnimalLuggage : Animal
{
    const int runOffCountTrigger = 3;
    const float jumpDelay = 1.1f;
    const float RunSpeed = 3;
    const float HopSeconds = .65f;
    const float ReactionSeconds = 1.4f;

    // Landing position of an animal that jumps off in front of the conveyor belt, as a z coordinate.
    const float FrontLandingZ = -2.6f;

    // Landing position of an animal that jumps off the conveyor belt, as y and z coordinates.
    const float BackLandingY = .45f;
    const float BackLandingZ = 1.16f;

    // Duration for which an animation trigger stays set, in seconds.
    const float TriggerSeconds = .15f;

    public Luggage luggage = null!;
    public KeyframeCurve jumpArc = new((0, 0), (.4f, 1), (1, 0));
    public string tapAudioID = "VO_Animal";
    public float runJumpHeightMultiplier = .5f;
    public float runSpeedMultiplerMultiplier = 1;

    double nextReactionTime;
    bool isRunningOff;
    int runOffCount;

    LoadsOfLuggageController Game => luggage.game;

    /// <summary>Always false, because the animal's <see cref="Luggage"/> component handles dragging.</summary>
    public override bool CanBeDragged => false;

    public bool OnConveyorBelt() => luggage.movement.IsTimeoutEnabled;

    public override bool CanLookAround() => OnConveyorBelt();

    protected override void OnStarted()
    {
        base.OnStarted();
        SetAudioSource(Game.aSource);
        // Subscribed last, because the Luggage component must handle the event first.
        luggage.draggableItem.OnDragEnd += DragEnd;
    }

    public override void OnPointerDown(PointerEvent eventData) { }

    public override void DragEnd(PointerEvent eventData) => JumpOff();

    public override void OnTap(PointerEvent eventData)
    {
        if (Time.Now < nextReactionTime || isRunningOff || luggage.IsDragging) return;
        runOffCount++;
        if (runOffCount >= runOffCountTrigger && OnConveyorBelt()) JumpOff();
        else Cheer();
    }

    void Cheer()
    {
        ResetNeckRotations();
        Game.PlayVO(tapAudioID);
        SetTriggerBriefly("Happy", resetAfter: TriggerSeconds);
        nextReactionTime = Time.Now + ReactionSeconds;
    }

    public void JumpOff()
    {
        Game.RemoveLooseLuggage(luggage);
        if (!isRunningOff) RunCoroutine(RunOff());
    }

    IEnumerator<Wait> RunOff()
    {
        isRunningOff = true;
        // The time limit applies to an animal that lands on another piece of luggage and never reaches the floor.
        yield return Wait.While(() => luggage.IsInAir, timeout: 1.5f);
        luggage.SetInteractable(false);
        luggage.DetachFromPeg();
        Game.RemoveLooseLuggage(luggage);

        var start = Transform.Position;
        bool isInFront = start.Z < Game.Transform.Position.Z;
        var landing = isInFront ? start with { Y = 0, Z = FrontLandingZ } : start with { Y = BackLandingY, Z = BackLandingZ };
        yield return isInFront ? JumpTo(landing, height: 1.2f, seconds: .85f) : JumpTo(landing, height: .8f, seconds: .5f);
        Cheer();
        yield return Wait.Seconds(jumpDelay);
        yield return HopOffScreen(landing);
        Object.Destroy();
    }

    Wait JumpTo(Vector3 target, float height, float seconds)
    {
        var start = Transform.Position;
        Jump();
        Transform.RotateTo(new Vector3(0, 180, 0), seconds);
        return Over(seconds, t => Transform.Position = Vector3.Lerp(start, target, t).Add(y: height * jumpArc.Evaluate(t)));
    }

    Wait HopOffScreen(Vector3 start)
    {
        bool goesLeft = GameRandom.NextValue <= .5f;
        var exit = goesLeft ? Game.MainCam.GetLeftEdge(start, distance: 2) : Game.MainCam.GetRightEdge(start, distance: 2);
        float seconds = Vector3.Distance(start, exit) / (RunSpeed * runSpeedMultiplerMultiplier);
        float timeSinceHop = HopSeconds;
        Transform.Rotation = Transform.GetRotationTowards(exit);
        return Over(seconds, t =>
        {
            if (timeSinceHop >= HopSeconds)
            {
                timeSinceHop = 0;
                Jump();
            }
            float height = runJumpHeightMultiplier * TransformMath.GetHalfSine(timeSinceHop / HopSeconds);
            Transform.Position = Vector3.Lerp(start, exit, t).Add(y: height);
            timeSinceHop += Time.Delta * runSpeedMultiplerMultiplier;
        });
    }

    void Jump()
    {
        ResetNeckRotations();
        SetTriggerBriefly("Jump", resetAfter: TriggerSeconds);
        Game.PlayAudio(AudioId.Item_Transition);
    }
}
