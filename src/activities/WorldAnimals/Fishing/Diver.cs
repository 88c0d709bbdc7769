namespace Mobbi.WorldAnimals;

/// <summary>
/// Diver who surfaces near the boat while the fisherman is not fishing. He looks around, waves when tapped, and dives again.
/// </summary>
public sealed class Diver : Component, IPointerDown
{
    /// <summary>Minimum distance of the surfacing diver from the fisherman and from the hook, in units.</summary>
    const float MinDistance = 1.75f;

    public Animator animator = null!;
    public Collider tapCollider = null!;
    public Human fisherMan = null!;
    public Transform hookTransform = null!;
    public Transform headTransform = null!;

    /// <summary>Probability that the diver surfaces twice in a row, from 0 to 1.</summary>
    public float diverhBaseProbability = .05f;

    /// <summary>Increase in the probability that the diver surfaces, each time he does not.</summary>
    public float diverProbabilityRaise = .1f;

    public Splasher splasher = null!;
    public WaterWave waterWave = null!;
    public SoundClip emergeClip = null!;
    public SoundClip hiClip = null!;

    /// <summary>Y coordinate of the floating diver.</summary>
    public float floatingHeight = .1f;

    public CameoCroc cameoCroc = null!;

    /// <summary>Current probability that the diver surfaces, from 0 to 1.</summary>
    float diverProbability;

    bool isWaving;

    public bool IsUnderWater { get; private set; } = true;

    static BoatAndFisherman Boat => BoatAndFisherman.Instance!;

    protected override void OnStarted() => RunCoroutine(SurfacePeriodically());

    IEnumerator<Wait> SurfacePeriodically()
    {
        while (true)
        {
            while (!IsUnderWater || !Boat.IsInDiverPopupTriggeringState()) yield return Wait.NextFrame;
            yield return Wait.Seconds(GameRandom.Range(1, 3f));
            bool canPopUp = GameRandom.NextValue > 1 - diverProbability && !cameoCroc.IsVisible;
            if (canPopUp)
            {
                diverProbability = diverhBaseProbability;
                PopUp();
                yield return Wait.Seconds(GameRandom.Range(6, 9f));
                while (isWaving) yield return Wait.NextFrame;
                if (!IsUnderWater) Dive();
            }
            else diverProbability += diverProbabilityRaise;
            while (Boat.IsInDiverPopupTriggeringState()) yield return Wait.NextFrame;
        }
    }

    /// <summary>Makes the diver surface beside the boat or in front of it.</summary>
    public void PopUp()
    {
        const float WaveHeight = .02f;
        splasher.IsEnabled = true;
        var position = Boat.Surroundings.PickPosition(IsTooCloseOrBehind);
        Transform.Position = position with { Y = floatingHeight };
        animator.SetTrigger("PopUp");
        animator.SetTrigger("LookAround");
        IsUnderWater = false;
        fisherMan.SetTemporaryObjectOfInterest(headTransform, timeOut: 3, overrideCurrent: false);
        SetLookRotation();
        waterWave.Transform.Position = headTransform.Position with { Y = WaveHeight };
        waterWave.StartWaves();
        Boat.PlayClip(emergeClip, overrideCurrent: false);

        bool IsTooCloseOrBehind(Vector3 point) => DistFromFisherman(point) < MinDistance || DistFromHook(point) < MinDistance
            || point.Z > fisherMan.Transform.Position.Z;
    }

    public float DistFromFisherman(Vector3 point) => point.GroundDistanceTo(fisherMan.Transform.Position);

    public float DistFromHook(Vector3 point) => point.GroundDistanceTo(hookTransform.Position);

    /// <summary>
    /// Turns the diver towards the fisherman if he surfaces beside him. The further in front of the fisherman he is, the more he faces the
    /// camera instead.
    /// </summary>
    public void SetLookRotation()
    {
        var offset = (Transform.Position - fisherMan.Transform.Position) with { Y = 0 };
        float angleToFront = Angle.Between(offset, -Vector3.UnitZ);
        // 0 if the diver is beside the fisherman, 1 if he is directly in front of him.
        float viewerWeight = GeometryClasses.GetNormalizedProgressValue(angleToFront, 90, 0, clamp: true);
        Vector3 towardsFisherman = new(offset.X <= 0 ? 1 : -1, 0, 0);
        Transform.Rotation = Angle.LookRotation(Vector3.Lerp(towardsFisherman, -Vector3.UnitZ, viewerWeight));
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        isWaving = true;
        // From the side, his body would hide the waving hand.
        Transform.RotateTo(Angle.LookRotation(-Vector3.UnitZ), seconds: .3f);
        animator.SetTrigger("Wave");
        Boat.PlayClip(hiClip, overrideCurrent: false);
        tapCollider.IsEnabled = false;
        After(2, () => isWaving = false);
    }

    public void Dive()
    {
        tapCollider.IsEnabled = false;
        animator.SetTrigger("Dive");
        IsUnderWater = true;
        fisherMan.LookAround();
        waterWave.StopWaves(1.5f);
    }
}
