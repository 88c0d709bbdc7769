using static Mobbi.Farm.ScrumptiousStrawberriesController;

namespace Mobbi.Farm;

/// <summary>Grows from a seed in three watered stages: leaves, flowers, berries. After each it rests a moment.</summary>
public sealed class StrawberryPlant : Component, IPointerClick
{
    // Seconds of water that a stage needs, and of rest after it.
    const float WateringComplete = .3f, RestTime = 1.25f;
    const int LastStage = 2;

    public Animator animator = null!;

    /// <summary>One on each stem; at least four.</summary>
    public AttachedStrawberry[] attachedStrawberrys = [];

    /// <summary>What its size gains while it bounces for joy, over a time from 0 to 1.</summary>
    public KeyCurve wobbleCurve = new((0, 0), (.2f, .14f), (.45f, -.06f), (.7f, .04f), (1, 0));
    public ParticleSystem celebrationParticles = null!;

    /// <summary>Where the can hovers to water it.</summary>
    public Transform wateringSpot = null!;

    /// <summary>How far to each side of its foot, and how far above that, a spout waters it.</summary>
    public Vector2 wateringArea = new(1.1f, 4.5f);
    public Collider myCollider = null!;

    StrawberryState strawberryState = StrawberryState.Null;
    bool isNextStageReady;
    int stageCount = -1;
    float wateringTimer;
    Coroutine? bouncing;

    public enum StrawberryState { Growing, Grown, Seed, Null }

    /// <summary>It was tapped, and wants water.</summary>
    public event Action<StrawberryPlant>? OnTap;

    /// <summary>The rest after a stage is over.</summary>
    public event Action<StrawberryPlant>? FinishedGrowing;

    public bool IsFullyGrown => strawberryState == StrawberryState.Grown;

    public bool IsSeed => strawberryState == StrawberryState.Seed;

    IEnumerable<AttachedStrawberry> Visible => attachedStrawberrys.Where(berry => berry.Object.IsActiveInHierarchy);

    static ScrumptiousStrawberriesController Patch => ScrumptiousStrawberriesController.Instance!;

    public bool IsUnder(Vector3 spout) => MathF.Abs(spout.X - Transform.Position.X) < wateringArea.X && spout.Y < wateringArea.Y;

    /// <summary>Nothing is left of it, and nothing of it goes on ripening.</summary>
    public void HidePlant()
    {
        StopCoroutines();
        myCollider.IsEnabled = false;
        strawberryState = StrawberryState.Null;
        stageCount = -1;
        isNextStageReady = false;
        Transform.LocalScale = Vector3.One;
        foreach (var berry in attachedStrawberrys) berry.Stem.Object.IsActive = false;
        animator.SetTrigger("Hidden");
    }

    /// <summary>It begins anew, as a seed.</summary>
    public void ResetStrawberry()
    {
        HidePlant();
        wateringTimer = 0;
        isNextStageReady = myCollider.IsEnabled = true;
        SpawnSeed();
        Patch.HandleInteraction();
    }

    /// <summary>One frame of water.</summary>
    public void TriggerNextStage()
    {
        if (IsFullyGrown || stageCount == LastStage) return;
        Patch.HandleInteraction();
        wateringTimer += Time.Delta;
        if (!isNextStageReady || wateringTimer < WateringComplete) return;

        isNextStageReady = false;
        strawberryState = StrawberryState.Growing;
        switch (++stageCount)
        {
            case 0: SpawnNewGrowth(); break;
            case 1: SpawnLeafsBuds(); break;
            default: Run(SpawnStrawberries()); break;
        }

        Run(NextStageReadyReset());
    }

    /// <summary>One of its berries has ripened.</summary>
    public void BerryGrown()
    {
        if (IsFullyGrown || !Visible.All(berry => berry.IsStrawberry)) return;
        strawberryState = StrawberryState.Grown;
        celebrationParticles.Play();
        Bounce();
        Patch.AttemptToEndGrowingStage();
    }

    public void Wobble()
    {
        if (strawberryState == StrawberryState.Growing) animator.SetTrigger("Wobble");
        else if (IsSeed) animator.SetTrigger("WobbleSeed");
        else
            foreach (var berry in Visible) berry.Shake();
    }

    public void Celebrate()
    {
        celebrationParticles.Play();
        animator.SetTrigger("Wobble");
        Patch.PlaySFX(AudioId.grow_03);
    }

    // Its flowers are before it, and get their taps themselves.
    void IPointerClick.OnPointerClick(PointerEvent finger)
    {
        OnTap?.Invoke(this);
        if (!IsFullyGrown && Patch.wateringCan.Object.IsActive) return;
        // No water comes, but it has felt the finger.
        Sound.Play("sfx_leaves_rustle", Transform);
        if (IsFullyGrown) Bounce();
        else Wobble();
    }

    protected override void OnCreated()
    {
        foreach (var berry in attachedStrawberrys) berry.Stem.Object.IsActive = false;
    }

    void SpawnSeed()
    {
        strawberryState = StrawberryState.Seed;
        animator.ResetTrigger("Hidden");
        animator.SetTrigger("SpawnSeed");
        After(.4f, () => Patch.PlaySFX(AudioId.pop_01));
        After(1.5f, () => Patch.PlaySFX(AudioId.progress));
    }

    void SpawnNewGrowth()
    {
        animator.SetTrigger("NewGrowth");
        Patch.PlaySFX(AudioId.grow_01);
    }

    void SpawnLeafsBuds()
    {
        animator.SetTrigger("NewBuds");
        Patch.PlaySFX(AudioId.grow_02);
        int count = Chance.Between(2, 5);
        Patch.IncrementStrawberries(count);
        Chance.Shuffle(attachedStrawberrys);
        foreach (var berry in attachedStrawberrys) berry.ResetStrawberry();
        foreach (var berry in attachedStrawberrys.Take(count))
        {
            berry.Stem.Object.IsActive = true;
            berry.SpawnFlower();
        }
    }

    IEnumerator<Wait> SpawnStrawberries()
    {
        foreach (var flower in Visible.Where(berry => !berry.IsStrawberry).ToList())
        {
            Patch.HandleInteraction();
            flower.SpawnStrawberry();
            yield return Wait.Seconds(.5f);
        }
    }

    IEnumerator<Wait> NextStageReadyReset()
    {
        yield return Wait.Seconds(RestTime);
        FinishedGrowing?.Invoke(this);
        wateringTimer = 0;
        isNextStageReady = true;
    }

    void Bounce() => Over(ref bouncing, 1, t => Transform.LocalScale = new(1 + wobbleCurve.At(t)));
}
