namespace Mobbi.ConstructionSite;

/// <summary>Animates the boulders and rubble that the jackhammer breaks loose as they roll into the hole.</summary>
sealed class StoneFall(DigItJackHammer worker)
{
    /// <summary>Duration of the first section of a stone's path into the hole, in seconds.</summary>
    const float SlowPathDuration = .7f;

    /// <summary>Duration of each later section of a stone's path into the hole, in seconds.</summary>
    const float FastPathDuration = .15f;

    /// <summary>Time for a stone to fall into the hole, in seconds per unit of distance.</summary>
    const float FallSecondsPerUnit = .25f;

    static DigItController Controller => DigItController.Instance;

    /// <summary>Spawns a stone at the drilled spot. It grows as it starts to roll, and the digger's driver watches it.</summary>
    public DigItBoulder SpawnStone(SceneObject prefab, string sound)
    {
        var stone = prefab.Spawn(worker.boulderSpawnPoint.Position).Require<DigItBoulder>();
        Controller.PlayOneShot(sound);
        worker.diggerArm.SetLookTarget(stone.Transform);
        stone.Grow(SlowPathDuration + FastPathDuration * worker.boulderRollPoints.Length);
        return stone;
    }

    /// <summary>Coroutine that rolls a stone to the edge of the hole, and then drops it to a point at the bottom.</summary>
    public IEnumerator<Wait> RollIntoHole(DigItBoulder stone, Vector3 bottom)
    {
        yield return stone.Transform.Fly(worker.boulderRollPoints[0].Position, SlowPathDuration, height: 1);
        foreach (var point in worker.boulderRollPoints.Skip(1)) yield return stone.Transform.Fly(point.Position, FastPathDuration);
        stone.TurnOffParticles();
        stone.StartWobbling();
        float fallDuration = FallSecondsPerUnit * Vector3.Distance(stone.Transform.Position, bottom);
        yield return stone.Transform.Fly(bottom, fallDuration, height: GameRandom.Range(.6f, 2) / 2);
        Controller.PlayOneShot("thud");
    }
}
