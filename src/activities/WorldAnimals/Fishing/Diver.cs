namespace Mobbi.WorldAnimals;

/// <summary>Comes up beside the boat at quiet moments, looks around, waves back, and dives again.</summary>
public sealed class Diver : Component, IPointerDown
{
    /// <summary>No nearer to the fisherman and to the hook than this.</summary>
    const float MinDistance = 1.75f;

    float diverProbability;
    bool isWaving;

    public Animator animator = null!;
    public Collider tapCollider = null!;
    public Human fisherMan = null!;
    public Transform hookTransform = null!;
    public Transform headTransform = null!;

    /// <summary>The chance that he comes after he has come, and what each time without him adds to it.⧉2</summary>
    public float diverhBaseProbability = .05f;
    public float diverProbabilityRaise = .1f;

    public Splasher splasher = null!;
    public WaterWave waterWave = null!;
    public SoundClip emergeClip = null!;
    public SoundClip hiClip = null!;

    /// <summary>His height when he is up.</summary>
    public float floatingHeight = .1f;

    public CameoCroc cameoCroc = null!;

    public bool IsUnderWater { get; private set; } = true;

    static BoatAndFisherman Boat => BoatAndFisherman.Instance!;

    public float DistFromFisherman(Vector3 point) => point.GroundDistanceTo(fisherMan.Transform.Position);

    public float DistFromHook(Vector3 point) => point.GroundDistanceTo(hookTransform.Position);

    public void PopUp()
    {
        splasher.IsEnabled = true;
        var position = Boat.RandomPointNearBoat(point =>
            DistFromFisherman(point) < MinDistance || DistFromHook(point) < MinDistance || point.Z > fisherMan.Transform.Position.Z);
        Transform.Position = position with { Y = floatingHeight };
        animator.SetTrigger("PopUp");
        animator.SetTrigger("LookAround");
        IsUnderWater = false;
        fisherMan.SetTemporaryObjectOfInterest(headTransform, 3, false);
        SetLookRotation();
        waterWave.Transform.Position = headTransform.Position with { Y = .02f };
        waterWave.StartWaves();
        Boat.PlayClip(emergeClip, overrideCurrent: false);
    }

    public void Dive()
    {
        tapCollider.IsEnabled = false;
        animator.SetTrigger("Dive");
        IsUnderWater = true;
        fisherMan.LookAround();
        waterWave.StopWaves(1.5f);
    }

    /// <summary>Toward the fisherman if he is beside him, and the more before him, the more toward the child.</summary>
    public void SetLookRotation()
    {
        var offset = (Transform.Position - fisherMan.Transform.Position) with { Y = 0 };
        float ahead = GeometryClasses.GetNormalizedProgressValue(Angle.Between(offset, -Vector3.UnitZ), 90, 0, clamp: true);
        Transform.Rotation = Angle.LookRotation(Vector3.Lerp(new(offset.X <= 0 ? 1 : -1, 0, 0), -Vector3.UnitZ, ahead));
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        isWaving = true;
        animator.SetTrigger("Wave");
        Boat.PlayClip(hiClip, overrideCurrent: false);
        tapCollider.IsEnabled = false;
        After(2, () => isWaving = false);
    }

    protected override void OnStarted() => Run(ComeAndGo());

    IEnumerator<Wait> ComeAndGo()
    {
        while (true)
        {
            while (!IsUnderWater || !Boat.IsInDiverPopupTriggeringState()) yield return Wait.Frame;
            yield return Wait.Seconds(Chance.Range(1, 3f));
            if (Chance.Value > 1 - diverProbability && !cameoCroc.IsVisible)
            {
                diverProbability = diverhBaseProbability;
                PopUp();
                yield return Wait.Seconds(Chance.Range(6, 9f));
                while (isWaving) yield return Wait.Frame;
                if (!IsUnderWater) Dive();
            }
            else diverProbability += diverProbabilityRaise;
            while (Boat.IsInDiverPopupTriggeringState()) yield return Wait.Frame;
        }
    }
}
