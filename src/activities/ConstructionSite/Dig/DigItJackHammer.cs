namespace Mobbi.ConstructionSite;

/// <summary>Worker with a jackhammer, who drills beside the hole until a boulder or rubble breaks free and rolls into the hole.</summary>
public sealed class DigItJackHammer : Human
{
    public enum SpawnedObjectState { None, Rubble, Boulder }

    /// <summary>
    /// Probability that the jackhammer frees a boulder once the previous stone has been removed from the hole. Otherwise, boulders and
    /// rubble alternate.
    /// </summary>
    const float BoulderChance = .65f;

    /// <summary>Delay between the start of the jackhammer and the first drilled hole, in seconds.</summary>
    const float StartDelay = .8f;

    const int HoleCount = 3;

    /// <summary>Interval between drilled holes, in seconds.</summary>
    const float HoleInterval = .4f;

    /// <summary>Delay between the start of the jackhammer and a stone breaking free, in seconds.</summary>
    const float SpawnDelay = 2;

    public DiggerArm diggerArm = null!;
    public Transform boulderSpawnPoint = null!;
    public Transform[] boulderRollPoints = [];
    public SceneObject boulderPrefab = null!;
    public SceneObject rubblePrefab = null!;
    public SceneObject dirtHolePrefab = null!;
    public SoundSource hammerSound = null!;
    public string boulderFalling = "boulder_big";
    public string rubbleFalling = "rocks";
    public string freakClip = "vo_character_freak";

    readonly StoneFall stoneFall;
    SpawnedObjectState spawnedObjectState;
    bool isDrilling;

    public DigItJackHammer() => stoneFall = new(this);

    /// <summary>Boulder that is rolling into the hole or lying in it, or null if there is none.</summary>
    public DigItBoulder? Boulder { get; set; }

    /// <summary>Whether there is a boulder. True from the start of the jackhammer until the boulder is in the truck.</summary>
    public bool BoulderSpawned => spawnedObjectState == SpawnedObjectState.Boulder;

    bool IsDiggerBusy => diggerArm.IsDiggerActive() || diggerArm.IsHoldingBoulder;

    static DigItController Controller => DigItController.Instance;

    public override bool CanLookAround() => !isDrilling;

    public bool CanSpawnObject() => Controller.IsMiscObjectGone && !diggerArm.hole.IsFull();

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (CanSpawnObject() && !IsDiggerBusy) JackHammerSpawn();
        else JackHammerWave();
    }

    /// <summary>
    /// Starts the jackhammer, which drills until a boulder or rubble breaks free. Has no effect unless the hole and the digger are ready.
    /// </summary>
    public void JackHammerSpawn()
    {
        if (IsDiggerBusy || !Controller.IsDigReady || !CanSpawnObject()) return;
        spawnedObjectState = IsBoulderNext() ? SpawnedObjectState.Boulder : SpawnedObjectState.Rubble;
        Controller.IsFirstPlay = false;
        Controller.IsDigReady = false;
        RunCoroutine(JackHammerAnimation());
        RunCoroutine(ObjectPath(BoulderSpawned, diggerArm.hole.GetSpawnPoint().Position));
    }

    bool IsBoulderNext()
    {
        if (Controller.IsFirstPlay || spawnedObjectState == SpawnedObjectState.Rubble) return true;
        return spawnedObjectState == SpawnedObjectState.None && GameRandom.NextValue < BoulderChance;
    }

    IEnumerator<Wait> JackHammerAnimation()
    {
        isDrilling = true;
        animator.SetTrigger("Drill");
        diggerArm.SetLookTarget(Transform);
        hammerSound.Play();
        yield return Wait.Seconds(StartDelay);
        for (int i = 0; i < HoleCount; i++)
        {
            DrillHole();
            yield return Wait.Seconds(HoleInterval);
        }
        hammerSound.Stop();
        isDrilling = false;
    }

    void DrillHole()
    {
        float offsetX = .25f * GameRandom.PointInCircle().X;
        float offsetZ = -.05f * GameRandom.PointInCircle().X;
        var position = (boulderSpawnPoint.Position + new Vector3(offsetX, 0, offsetZ)) with { Y = floorLevel };
        RunCoroutine(ScaleSpawnDirtHole(dirtHolePrefab.Spawn(position)));
        diggerArm.hole.dust.Transform.Position = position;
        diggerArm.hole.dust.Emit(3);
    }

    IEnumerator<Wait> ScaleSpawnDirtHole(SceneObject hole)
    {
        float size = GameRandom.Range(.5f, 1);
        yield return Over(.5f, progress => hole.Transform.LocalScale = new(size * progress + .4f * Curves.Arc(progress, 0, 1)));
        hole.Transform.ScaleTo(0, seconds: .5f).After(1.45f).WhenDone(hole.Destroy);
    }

    /// <summary>Coroutine that spawns a boulder or rubble at the drilled spot, and drops it to the bottom of the hole.</summary>
    IEnumerator<Wait> ObjectPath(bool isBoulder, Vector3 endPoint)
    {
        yield return Wait.Seconds(SpawnDelay);
        yield return Wait.For(isBoulder ? DropBoulder(endPoint) : DropRubble(endPoint));
        Controller.IsDigReady = true;
    }

    IEnumerator<Wait> DropBoulder(Vector3 endPoint)
    {
        Boulder = stoneFall.SpawnStone(boulderPrefab, boulderFalling);
        return stoneFall.RollIntoHole(Boulder, endPoint);
    }

    /// <summary>Coroutine that drops rubble into the hole, which fills it by one stage and buries any boulder in it.</summary>
    IEnumerator<Wait> DropRubble(Vector3 endPoint)
    {
        var rubble = stoneFall.SpawnStone(rubblePrefab, rubbleFalling);
        yield return Wait.For(stoneFall.RollIntoHole(rubble, endPoint));
        diggerArm.hole.GrowMound(rubble.Object);
        if (Boulder is { } buried) yield return Wait.For(ShrinkBoulder(buried));
    }

    Tweener ShrinkBoulder(DigItBoulder buried)
    {
        Boulder = null;
        return buried.Transform.ScaleTo(0, seconds: .4f).WhenDone(buried.Object.Destroy);
    }

    public void JackHammerWave()
    {
        if (!isDrilling) WaveAt(Camera.GetCameraOf(this).Transform);
    }

    public void JackHammerFreak()
    {
        Controller.PlayOneShot(freakClip);
        animator.SetTrigger("Freak");
    }

    public void JackHammerCheer()
    {
        animator.SetTrigger("Cheer");
        Controller.RandomCharacterCheer();
    }

    /// <summary>Allows the jackhammer to free the next boulder, once the current one is in the truck.</summary>
    public void RemoveBoulder() => SetNoneState();

    public void SetNoneState() => spawnedObjectState = SpawnedObjectState.None;
}
