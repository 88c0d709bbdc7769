using AudioId = Mobbi.FoodFun.TimeToBakeController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>The oven. A tap puts the bowl in, the next one bakes for five seconds, and a third brings out the cake.</summary>
public sealed class OvenController : BakingComponent, IPointerDown
{
    public const float BakeTime = 5;

    /// <summary>Degrees of the door when it is open, and the height from which the oven drops.⧉2</summary>
    const float DoorOpen = -88;
    const float DropHeight = 14;

    public Transform ovenGroup = null!;
    public Transform door = null!;
    public Transform ovenDialHandle = null!;
    public Transform ovenHeatWavesGroup = null!;
    public Transform ovenBowlPoint = null!;

    /// <summary>What shines of the timer light and of the light that says it is done.⧉2</summary>
    public SceneObject yellowLightGlow = null!;
    public SceneObject coralLightGlow = null!;

    /// <summary>The glow within, while it bakes.</summary>
    public SceneObject heat = null!;

    Coroutine? hop;
    Coroutine? doorSwing;
    bool isRevealed;

    /// <summary>It stands open and waits for the bowl.</summary>
    public bool IsOvenReady { get; private set; }

    public bool IsBowlInPosition { get; private set; }

    public bool IsBaking { get; private set; }

    public bool IsBakingComplete { get; private set; }

    static MixingBowl Bowl => Game.mixingBowl;

    public void DisableOven()
    {
        ResetValues();
        ovenGroup.Object.IsActive = false;
    }

    public void InitializeOven()
    {
        ResetValues();
        Run(Appear(withBowl: false));
    }

    /// <summary>After a return: the bowl is in, and is baked from the start.</summary>
    public void InitializeOverrideOven()
    {
        ResetValues();
        Run(Appear(withBowl: true));
    }

    public void CallOvenAnimationOutro()
    {
        var position = ovenGroup.LocalPosition;
        bool isHot = ovenHeatWavesGroup.Object.IsActive;
        ResetValues();
        // It may still have been on its way down. What rises from it goes up with it.
        ovenGroup.LocalPosition = position;
        ovenHeatWavesGroup.Object.IsActive = isHot;
        Bowl.SetBowlRaycast(false);
        RemoveOven();
    }

    /// <summary>Out of sight, so that it comes back with the oven.</summary>
    public void TakeBowlIn()
    {
        Bowl.Transform.PlaceOn(ovenBowlPoint);
        Bowl.ShowRisen(0);
    }

    public void CallMoveBowlIntoOven()
    {
        if (!IsOvenReady) return;
        IsOvenReady = false;
        Bowl.SetBowlRaycast(false);
        hop?.Stop();
        Run(MoveBowlIntoOven());
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        Game.ResetTimeout();
        if (isRevealed) return;
        if (!IsBowlInPosition) BowlWobble();
        else if (IsBakingComplete) RevealCake();
        else if (IsBaking) OpenedDoorTooEarly();
        else Run(BakingTime());
    }

    /// <summary>Whatever waits for a tap asks for it.</summary>
    public void Hint()
    {
        if (!IsBowlInPosition) BowlWobble();
        else if (!IsBaking && !isRevealed)
        {
            Game.PlayAudio(AudioId.time_out_prompt);
            Bounce();
        }
    }

    void ResetValues()
    {
        StopCoroutines();
        isRevealed = false;
        IsBakingComplete = false;
        IsBaking = false;
        IsBowlInPosition = false;
        IsOvenReady = false;
        ovenHeatWavesGroup.Object.IsActive = false;
        heat.IsActive = false;
        coralLightGlow.IsActive = false;
        yellowLightGlow.IsActive = false;
        door.LocalRotation = Quaternion.Identity;
        ovenDialHandle.LocalRotation = Quaternion.Identity;
        ovenGroup.SetLocal(default, Quaternion.Identity, Vector3.One);
    }

    void Bounce() => Over(.8f, progress =>
        ovenGroup.LocalScale = Vector3.One + new Vector3(.05f, -.07f, 0) * (Curves.Swing(progress, 2.5f) * (1 - progress)));

    void BowlWobble()
    {
        if (!IsOvenReady) return;
        Game.PlayAudio(AudioId.time_out_prompt);
        Over(ref hop, .75f, progress => Bowl.Transform.SetLocal(new(0, 150 * Unit * Curves.Arc(progress), 0),
            Angle.Euler(0, 0, progress < 1 ? 3.5f * MathF.Sin(17 * .75f * progress) : 0), Vector3.One));
    }

    void OpenedDoorTooEarly()
    {
        Sound.Restart("door_rattle_knock", door);
        if (doorSwing is not { IsRunning: true })
            doorSwing = Over(.4f, progress => door.LocalAngles = new(-5 * MathF.Abs(Curves.Swing(progress, 1.5f)) * (1 - progress), 0, 0));
    }

    Coroutine SwingDoor(bool opens)
    {
        float from = Angle.Difference(0, door.LocalAngles.X);
        float to = opens ? DoorOpen : 0;
        if (opens) Game.PlayAudio(AudioId.Oven_Door_Open);
        doorSwing?.Stop();
        return doorSwing = Over(.4f,
            progress => door.LocalAngles = new(float.Lerp(from, to, opens ? Easing.Bounce.Out(progress) : progress * progress), 0, 0),
                onComplete: opens ? null : SetDoorClosed);
    }

    static void SetDoorClosed() => Game.PlayAudio(AudioId.Oven_Door_Close);

    void RevealCake()
    {
        isRevealed = true;
        Bowl.Object.IsActive = false;
        SwingDoor(opens: true);
        Game.CelebrationSequence();
        After(.5f, () =>
        {
            SwingDoor(opens: false);
            RemoveOven();
        });
    }

    IEnumerator<Wait> Appear(bool withBowl)
    {
        ovenGroup.Object.IsActive = true;
        Game.PlayAudio(AudioId.Item_Transition);
        yield return Over(.7f, progress => ovenGroup.LocalPosition = new(0, DropHeight * (1 - Easing.Bounce.Out(progress)), 0));
        CallOvenDoorOpen(withBowl);
    }

    void CallOvenDoorOpen(bool withBowl)
    {
        SwingDoor(opens: true);
        IsBowlInPosition = withBowl;
        IsOvenReady = !withBowl;
    }

    IEnumerator<Wait> MoveBowlIntoOven()
    {
        // Round the side of the oven, and in at its front.
        yield return Bowl.HopTo(ovenBowlPoint, .5f, new(2, 175 * Unit, -4.5f));
        IsBowlInPosition = true;
    }

    IEnumerator<Wait> BakingTime()
    {
        ovenHeatWavesGroup.Object.IsActive = true;
        heat.IsActive = true;
        IsBaking = true;
        SwingDoor(opens: false);
        Run(BlinkingLights());
        yield return Over(BakeTime, CookingAnimations);
        ovenHeatWavesGroup.Object.IsActive = false;
        IsBaking = false;
        coralLightGlow.IsActive = true;
        yellowLightGlow.IsActive = true;
        IsBakingComplete = true;
        Game.PlayAudio(AudioId.Oven_Timer_Ding);
        Bounce();
    }

    void CookingAnimations(float progress)
    {
        ovenHeatWavesGroup.LocalPosition = new(.2f * MathF.Sin(12 * progress), 1000 * Unit * progress, 0);
        ovenDialHandle.LocalAngles = new(0, 0, 152 * (1 - progress));
        Bowl.ShowRisen(progress);
    }

    IEnumerator<Wait> BlinkingLights()
    {
        while (IsBaking)
        {
            yellowLightGlow.IsActive = !yellowLightGlow.IsActive;
            Game.PlayAudio(AudioId.Oven_Timer_Click);
            yield return Wait.Seconds(.5f);
        }
    }

    Coroutine RemoveOven()
    {
        float from = ovenGroup.LocalPosition.Y;
        return Over(.4f,
            progress => ovenGroup.LocalPosition = new(0, Blend.Lerp(from, DropHeight, MathF.Max(Easing.Back.In(progress), 0)), 0),
            onComplete: () => ovenGroup.Object.IsActive = false);
    }
}
