using static Mobbi.Farm.ScrumptiousStrawberriesController;

namespace Mobbi.Farm;

/// <summary>
/// Strawberry plant that grows in three stages: leaves, flowers and strawberries. Each stage needs watering and is followed by a short
/// rest.
/// </summary>
public sealed class StrawberryPlant : Component, IPointerClick
{
    // Value of the stage counter before the first growth stage.
    const int NoStage = -1;

    // Duration of the plant's rest after each growth stage, in seconds.
    const float RestTime = 1.25f;

    public Animator animator = null!;

    /// <summary>Strawberries of the plant, each on its own stem. Needs at least four, because up to four grow at a time.</summary>
    public AttachedStrawberry[] attachedStrawberrys = [];

    /// <summary>Scale change of the bouncing plant over normalised time (0 to 1).</summary>
    public KeyframeCurve wobbleCurve = new((0, 0), (.2f, .14f), (.45f, -.06f), (.7f, .04f), (1, 0));

    public ParticleSystem celebrationParticles = null!;

    /// <summary>Spot where the watering can hovers to water the plant.</summary>
    public Transform wateringSpot = null!;

    /// <summary>
    /// Area where the spout of the watering can waters the plant: the maximum distance to either side (X) and the maximum height (Y), in
    /// units.
    /// </summary>
    public Vector2 wateringArea = new(1.1f, 4.5f);

    public Collider myCollider = null!;

    // Growth stages in their order. Each method starts one of them.
    readonly Action[] stages;

    StrawberryState strawberryState = StrawberryState.Null;
    WaterNeed waterNeed;
    int stageCount = NoStage;
    Coroutine? bouncing;

    public StrawberryPlant() => stages = [SpawnNewGrowth, SpawnLeafsBuds, SpawnStrawberries];

    public enum StrawberryState { Growing, Grown, Seed, Null }

    /// <summary>Raised when the player taps the plant, to call the watering can.</summary>
    public event Action<StrawberryPlant>? OnTap;

    /// <summary>Raised when the plant has finished resting after a growth stage.</summary>
    public event Action<StrawberryPlant>? FinishedGrowing;

    public bool IsFullyGrown => strawberryState == StrawberryState.Grown;

    public bool IsSeed => strawberryState == StrawberryState.Seed;

    IEnumerable<AttachedStrawberry> VisibleBerries => attachedStrawberrys.Where(berry => berry.Object.IsActiveInHierarchy);

    static ScrumptiousStrawberriesController Controller => ScrumptiousStrawberriesController.Instance!;

    protected override void OnCreated()
    {
        foreach (var berry in attachedStrawberrys) berry.Stem.Object.IsActive = false;
    }

    /// <summary>Replants the plant as a seed.</summary>
    public void ResetStrawberry()
    {
        HidePlant();
        waterNeed.Begin();
        myCollider.IsEnabled = true;
        SpawnSeed();
        Controller.HandleInteraction();
    }

    /// <summary>Hides the plant and its strawberries, and stops its growth.</summary>
    public void HidePlant()
    {
        StopCoroutines();
        myCollider.IsEnabled = false;
        strawberryState = StrawberryState.Null;
        stageCount = NoStage;
        waterNeed.End();
        Transform.LocalScale = Vector3.One;
        foreach (var berry in attachedStrawberrys) berry.Stem.Object.IsActive = false;
        animator.SetTrigger("Hidden");
    }

    void SpawnSeed()
    {
        strawberryState = StrawberryState.Seed;
        animator.ResetTrigger("Hidden");
        animator.SetTrigger("SpawnSeed");
        After(.4f, () => Controller.PlaySFX(AudioId.pop_01));
        After(1.5f, () => Controller.PlaySFX(AudioId.progress));
    }

    public bool IsUnder(Vector3 spout) => MathF.Abs(spout.X - Transform.Position.X) < wateringArea.X && spout.Y < wateringArea.Y;

    /// <summary>Waters the plant for one frame. Once it has had enough water, the next growth stage starts.</summary>
    public void TriggerNextStage() => Water();

    void Water()
    {
        if (IsFullyGrown || stageCount == stages.Length - 1) return;
        Controller.HandleInteraction();
        waterNeed.Add(Time.Delta);
        if (waterNeed.IsMet) GrowToNextStage();
    }

    void GrowToNextStage()
    {
        waterNeed.End();
        strawberryState = StrawberryState.Growing;
        stageCount++;
        stages[stageCount]();
        RunCoroutine(NextStageReadyReset());
    }

    IEnumerator<Wait> NextStageReadyReset()
    {
        yield return Wait.Seconds(RestTime);
        FinishedGrowing?.Invoke(this);
        waterNeed.Begin();
    }

    void SpawnNewGrowth()
    {
        animator.SetTrigger("NewGrowth");
        Controller.PlaySFX(AudioId.grow_01);
    }

    void SpawnLeafsBuds()
    {
        animator.SetTrigger("NewBuds");
        Controller.PlaySFX(AudioId.grow_02);
        int count = GameRandom.Range(2, 5);
        Controller.IncrementStrawberries(count);
        GameRandom.Shuffle(attachedStrawberrys);
        foreach (var berry in attachedStrawberrys) berry.ResetStrawberry();
        OpenFlowers(count);
    }

    void OpenFlowers(int count)
    {
        foreach (var berry in attachedStrawberrys.Take(count))
        {
            berry.Stem.Object.IsActive = true;
            berry.SpawnFlower();
        }
    }

    void SpawnStrawberries() => RunCoroutine(RipenOneByOne());

    IEnumerator<Wait> RipenOneByOne()
    {
        foreach (var flower in VisibleBerries.Where(berry => !berry.IsStrawberry).ToList())
        {
            Controller.HandleInteraction();
            flower.SpawnStrawberry();
            yield return Wait.Seconds(.5f);
        }
    }

    /// <summary>Marks the plant as fully grown once its last strawberry has ripened. Called for each strawberry that ripens.</summary>
    public void BerryGrown()
    {
        if (IsFullyGrown || !VisibleBerries.All(berry => berry.IsStrawberry)) return;
        strawberryState = StrawberryState.Grown;
        celebrationParticles.Play();
        Bounce();
        Controller.AttemptToEndGrowingStage();
    }

    // The flowers are in front of the plant and handle their own taps.
    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        OnTap?.Invoke(this);
        if (!IsFullyGrown && Controller.wateringCan.Object.IsActive) return;
        // Plays a sound if the watering can does not come, so that the tap still has an effect.
        Sound.Play("sfx_leaves_rustle", Transform);
        if (IsFullyGrown) Bounce();
        else Wobble();
    }

    void Bounce() => Over(ref bouncing, seconds: 1, t => Transform.LocalScale = new(1 + wobbleCurve.Evaluate(t)));

    public void Wobble()
    {
        if (strawberryState == StrawberryState.Growing) animator.SetTrigger("Wobble");
        else if (IsSeed) animator.SetTrigger("WobbleSeed");
        else
            foreach (var berry in VisibleBerries) berry.Shake();
    }

    public void Celebrate()
    {
        celebrationParticles.Play();
        animator.SetTrigger("Wobble");
        Controller.PlaySFX(AudioId.grow_03);
    }
}
