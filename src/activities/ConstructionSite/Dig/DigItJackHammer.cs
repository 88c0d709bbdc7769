namespace Mobbi.ConstructionSite;

/// <summary>Drills beside the hole until a boulder or a lump of rubble breaks free and rolls into it.</summary>
public sealed class DigItJackHammer : Human
{
    const float SlowPathDuration = .7f;
    const float FastPathDuration = .15f;
    const float BoulderChance = .65f;

    /// <summary>Seconds from the first blow to the first hole, between holes, and to the freed stone.⧉3</summary>
    const float StartDelay = .8f;
    const float HoleInterval = .4f;
    const float SpawnDelay = 2;

    public enum SpawnedObjectState { None, Rubble, Boulder }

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

    SpawnedObjectState spawnedObjectState;
    bool isDrilling;

    /// <summary>The one that is on its way into the hole, or lies there.</summary>
    public DigItBoulder? Boulder { get; set; }

    /// <summary>From the first blow until the boulder is in the truck.</summary>
    public bool BoulderSpawned { get; private set; }

    static DigItController Site => DigItController.Instance;

    public override bool CanLookAround() => !isDrilling;

    public bool CanSpawnObject() => Site.IsMiscObjectGone && !diggerArm.hole.HoleStateFull();

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (CanSpawnObject() && !diggerArm.IsDiggerActive() && !diggerArm.IsHoldingBoulder) JackHammerSpawn();
        else JackHammerWave();
    }

    public void JackHammerSpawn()
    {
        if (diggerArm.IsDiggerActive() || diggerArm.IsHoldingBoulder || !Site.IsDigReady || !CanSpawnObject()) return;
        BoulderSpawned = Site.IsFirstPlay || spawnedObjectState == SpawnedObjectState.Rubble
            || spawnedObjectState == SpawnedObjectState.None && Chance.Value < BoulderChance;
        spawnedObjectState = BoulderSpawned ? SpawnedObjectState.Boulder : SpawnedObjectState.Rubble;
        Site.IsFirstPlay = false;
        Site.IsDigReady = false;
        Run(JackHammerAnimation());
        Run(ObjectPath(BoulderSpawned, diggerArm.hole.GetSpawnPoint().Position));
    }

    public void JackHammerWave()
    {
        if (!isDrilling) WaveAt(Camera.For(this).Transform);
    }

    public void JackHammerFreak()
    {
        Site.PlayOneShot(freakClip);
        animator.SetTrigger("Freak");
    }

    public void JackHammerCheer()
    {
        animator.SetTrigger("Cheer");
        Site.RandomCharacterCheer();
    }

    public void RemoveBoulder()
    {
        BoulderSpawned = false;
        SetNoneState();
    }

    public void SetNoneState() => spawnedObjectState = SpawnedObjectState.None;

    IEnumerator<Wait> JackHammerAnimation()
    {
        isDrilling = true;
        animator.SetTrigger("Drill");
        diggerArm.SetLookTarget(Transform);
        hammerSound.Play();
        yield return Wait.Seconds(StartDelay);
        for (int i = 0; i < 3; i++)
        {
            var position =
                boulderSpawnPoint.Position.Add(x: .25f * Chance.InCircle().X, z: -.05f * Chance.InCircle().X) with { Y = floorLevel };
            Run(ScaleSpawnDirtHole(dirtHolePrefab.Spawn(position)));
            diggerArm.hole.dust.Transform.Position = position;
            diggerArm.hole.dust.Emit(3);
            yield return Wait.Seconds(HoleInterval);
        }
        hammerSound.Stop();
        isDrilling = false;
    }

    IEnumerator<Wait> ScaleSpawnDirtHole(SceneObject hole)
    {
        float size = Chance.Range(.5f, 1);
        yield return Over(.5f, progress => hole.Transform.LocalScale = new(size * progress + .4f * Curves.Arc(progress, 0, 1)));
        hole.Transform.ScaleTo(0, .5f).After(1.45f).WhenDone(hole.Destroy);
    }

    IEnumerator<Wait> ObjectPath(bool isBoulder, Vector3 endPoint)
    {
        yield return Wait.Seconds(SpawnDelay);
        var stone = (isBoulder ? boulderPrefab : rubblePrefab).Spawn(boulderSpawnPoint.Position).Require<DigItBoulder>();
        if (isBoulder) Boulder = stone;
        Site.PlayOneShot(isBoulder ? boulderFalling : rubbleFalling);
        diggerArm.SetLookTarget(stone.Transform);
        stone.Grow(SlowPathDuration + FastPathDuration * boulderRollPoints.Length);
        for (int i = 0; i < boulderRollPoints.Length; i++)
            yield return stone.Transform.Fly(boulderRollPoints[i].Position, i == 0 ? SlowPathDuration : FastPathDuration, i == 0 ? 1 : 0);
        stone.TurnOffParticles();
        yield return stone.Transform.Fly(endPoint, .25f * Vector3.Distance(stone.Transform.Position, endPoint), Chance.Range(.6f, 2) / 2);
        Site.PlayOneShot("thud");
        if (!isBoulder)
        {
            diggerArm.hole.GrowMound(stone.Object);
            if (Boulder is { } buried) yield return Wait.For(ShrinkBoulder(buried));
        }
        Site.IsDigReady = true;
    }

    Tweener ShrinkBoulder(DigItBoulder buried)
    {
        Boulder = null;
        return buried.Transform.ScaleTo(0, .4f).WhenDone(buried.Object.Destroy);
    }
}
