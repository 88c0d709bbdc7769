using AudioId = Mobbi.FoodFun.TimeToBakeController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>
/// Oven of the baking game. The first tap puts the bowl in the oven, the second bakes the cake, and the third takes the cake out.
/// </summary>
public sealed class OvenController : BakingComponent, IPointerDown
{
    /// <summary>Baking time in seconds.</summary>
    public const float BakeTime = 5;

    /// <summary>Angle of the open oven door, in degrees.</summary>
    const float OpenDoorAngle = -88;

    const float DoorSeconds = .4f;

    public Transform ovenGroup = null!;
    public Transform door = null!;
    public Transform ovenDialHandle = null!;
    public Transform ovenHeatWavesGroup = null!;

    /// <summary>Position of the bowl in the oven.</summary>
    public Transform ovenBowlPoint = null!;

    /// <summary>Glow of the oven's timer light, which blinks during baking.</summary>
    public SceneObject yellowLightGlow = null!;

    /// <summary>Glow of the oven's second light, which signals that the cake is done.</summary>
    public SceneObject coralLightGlow = null!;

    /// <summary>Light inside the oven, on during baking.</summary>
    public SceneObject heat = null!;

    Coroutine? hop;
    Coroutine? doorSwing;
    OvenState state;

    /// <summary>States of the oven, in order.</summary>
    enum OvenState { Hidden, ReadyForBowl, TakingBowl, ReadyToBake, Baking, Done, CakeRevealed }

    /// <summary>Whether the oven is open and ready for the mixing bowl.</summary>
    public bool IsOvenReady => state == OvenState.ReadyForBowl;

    public bool IsBowlInPosition => state >= OvenState.ReadyToBake;

    public bool IsBaking => state == OvenState.Baking;

    public bool IsBakingComplete => state >= OvenState.Done;

    static MixingBowl Bowl => Game.mixingBowl;

    public void DisableOven()
    {
        ResetValues();
        ovenGroup.Object.IsActive = false;
    }

    void ResetValues()
    {
        StopBaking();
        ovenHeatWavesGroup.Object.IsActive = false;
        ovenGroup.LocalPosition = default;
    }

    /// <summary>Stops baking: closes the door, turns the lights off and resets the dial. The oven stays in position.</summary>
    void StopBaking()
    {
        StopCoroutines();
        state = OvenState.Hidden;
        heat.IsActive = false;
        coralLightGlow.IsActive = false;
        yellowLightGlow.IsActive = false;
        door.LocalRotation = Quaternion.Identity;
        ovenDialHandle.LocalRotation = Quaternion.Identity;
        ovenGroup.LocalRotation = Quaternion.Identity;
        ovenGroup.LocalScale = Vector3.One;
    }

    public void InitializeOven()
    {
        ResetValues();
        RunCoroutine(Appear(withBowl: false));
    }

    IEnumerator<Wait> Appear(bool withBowl)
    {
        yield return DropMachineIn(ovenGroup);
        OpenDoor();
        state = withBowl ? OvenState.ReadyToBake : OvenState.ReadyForBowl;
    }

    void OpenDoor()
    {
        Game.PlayAudio(AudioId.Oven_Door_Open);
        SwingDoor(OpenDoorAngle, Easing.Bounce.Out);
    }

    void SwingDoor(float targetAngle, Func<float, float> ease, Action? onComplete = null)
    {
        float startAngle = Angle.Difference(0, door.LocalEulerAngles.X);
        doorSwing?.Stop();
        doorSwing = Over(DoorSeconds,
            progress => door.LocalEulerAngles = new(float.Lerp(startAngle, targetAngle, ease(progress)), 0, 0), onComplete);
    }

    /// <summary>
    /// Shows the oven with the bowl already inside, ready to bake again. Called when the player returns before the cake is done.
    /// </summary>
    public void InitializeOverrideOven()
    {
        ResetValues();
        RunCoroutine(Appear(withBowl: true));
    }

    public void CallOvenAnimationOutro()
    {
        // The oven leaves from its current position, because it may still be dropping in. The heat waves leave with it.
        StopBaking();
        Bowl.SetBowlRaycast(false);
        LiftMachineOut(ovenGroup);
    }

    /// <summary>Puts the bowl in the oven while the oven is hidden, so that both appear together.</summary>
    public void PutBowlInOven()
    {
        Bowl.Transform.AttachTo(ovenBowlPoint);
        Bowl.SetRisingProgress(0);
    }

    public void CallMoveBowlIntoOven()
    {
        if (!IsOvenReady) return;
        state = OvenState.TakingBowl;
        Bowl.SetBowlRaycast(false);
        hop?.Stop();
        RunCoroutine(MoveBowlIntoOven());
    }

    IEnumerator<Wait> MoveBowlIntoOven()
    {
        // The bowl hops around the side of the oven and enters through its front.
        yield return Bowl.HopTo(ovenBowlPoint, seconds: .5f, new(2, 175 * Unit, -4.5f));
        state = OvenState.ReadyToBake;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        Game.ResetTimeout();
        switch (state)
        {
            case OvenState.ReadyToBake: RunCoroutine(BakingTime()); break;
            case OvenState.Baking: OpenedDoorTooEarly(); break;
            case OvenState.Done: RevealCake(); break;
            case OvenState.CakeRevealed: break;
            default: BowlWobble(); break;
        }
    }

    IEnumerator<Wait> BakingTime()
    {
        StartBaking();
        yield return Over(BakeTime, CookingAnimations);
        FinishBaking();
    }

    void StartBaking()
    {
        ovenHeatWavesGroup.Object.IsActive = true;
        heat.IsActive = true;
        state = OvenState.Baking;
        CloseDoor();
        RunCoroutine(BlinkingLights());
    }

    void CloseDoor() => SwingDoor(0, Easing.Quadratic.In, onComplete: SetDoorClosed);

    static void SetDoorClosed() => Game.PlayAudio(AudioId.Oven_Door_Close);

    IEnumerator<Wait> BlinkingLights()
    {
        while (IsBaking)
        {
            yellowLightGlow.IsActive = !yellowLightGlow.IsActive;
            Game.PlayAudio(AudioId.Oven_Timer_Click);
            yield return Wait.Seconds(.5f);
        }
    }

    void CookingAnimations(float progress)
    {
        const float RiseHeight = 1000 * Unit, DialStartAngle = 152;
        float sway = .2f * MathF.Sin(12 * progress);
        ovenHeatWavesGroup.LocalPosition = new(sway, RiseHeight * progress, 0);
        ovenDialHandle.LocalEulerAngles = new(0, 0, DialStartAngle * (1 - progress));
        Bowl.SetRisingProgress(progress);
    }

    void FinishBaking()
    {
        ovenHeatWavesGroup.Object.IsActive = false;
        state = OvenState.Done;
        coralLightGlow.IsActive = true;
        yellowLightGlow.IsActive = true;
        Game.PlayAudio(AudioId.Oven_Timer_Ding);
        Bounce();
    }

    void Bounce() => Over(.8f, progress =>
        ovenGroup.LocalScale = Vector3.One + new Vector3(.05f, -.07f, 0) * (Curves.SineWave(progress, 2.5f) * (1 - progress)));

    void OpenedDoorTooEarly()
    {
        Sound.Restart("door_rattle_knock", door);
        if (doorSwing is { IsRunning: true }) return;
        doorSwing = Over(DoorSeconds, progress =>
        {
            float rattle = MathF.Abs(Curves.SineWave(progress, 1.5f)) * (1 - progress);
            door.LocalEulerAngles = new(-5 * rattle, 0, 0);
        });
    }

    void RevealCake()
    {
        state = OvenState.CakeRevealed;
        Bowl.Object.IsActive = false;
        OpenDoor();
        Game.CelebrationSequence();
        After(.5f, () =>
        {
            CloseDoor();
            LiftMachineOut(ovenGroup);
        });
    }

    void BowlWobble()
    {
        const float HopSeconds = .75f, HopHeight = 150 * Unit, TiltDegrees = 3.5f, TiltSpeed = 17;
        if (!IsOvenReady || hop is { IsRunning: true }) return;
        Game.PlayAudio(AudioId.time_out_prompt);
        Over(ref hop, seconds: HopSeconds, progress =>
        {
            float height = HopHeight * Curves.Arc(progress);
            float tilt = progress < 1 ? TiltDegrees * MathF.Sin(TiltSpeed * HopSeconds * progress) : 0;
            Bowl.Transform.SetLocalTransform(new(0, height, 0), Angle.Euler(0, 0, tilt), Vector3.One);
        });
    }

    /// <summary>Prompts an idle player to tap the bowl or the oven, depending on the next step.</summary>
    public void Hint()
    {
        if (!IsBowlInPosition) BowlWobble();
        else if (state is OvenState.ReadyToBake or OvenState.Done)
        {
            Game.PlayAudio(AudioId.time_out_prompt);
            Bounce();
        }
    }
}
