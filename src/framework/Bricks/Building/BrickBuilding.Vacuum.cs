namespace Mobbi;

/// <summary>How the building is cleared: a vacuum cleaner sucks all bricks but the base out of the upper right corner.</summary>
public partial class BrickBuilding
{
    /// <summary>A brick turns by so many degrees while it is shaken; the curve runs from 0 to 1.</summary>
    const float ShakeAngle = 3;

    /// <summary>From here on a brick counts as gone, in units of the world.</summary>
    const float GoneAbove = 10;

    static readonly Vector3 pull = new(1, 20, 0);

    public KeyCurve? shakeCurve;

    public SoundClip? vacuumLoop;

    public float vacuumLoopPitch = 1;

    /// <summary>One of them for each brick that is swallowed.</summary>
    public SoundClip[] suckInClips = [];

    readonly RunToken vacuumFade = new();
    SoundSource? vacuumCleanerAudioSource, suckInsEffectAudioSource;
    double lastSuckIn = double.NegativeInfinity;

    /// <summary>Only the base stays, and the people who sit on it.</summary>
    public virtual void Reset()
    {
        if (AnchoredKiroBricks is not [var ground, ..]) return;
        var bricksToClear = AnchoredKiroBricks.Skip(1).Concat(LooseBricks).ToList();
        AnchoredKiroBricks.Clear();
        AnchoredHumanBricks.Clear();
        AnchoredAnimalBricks.Clear();
        SnapPegsForHuman.Clear();
        LooseBricks.Clear();
        AnchoredKiroBricks.Add(ground);
        SnapPegsForHuman.AddRange(ground.SnapPegsForHuman);
        foreach (var person in humanBricks)
        {
            if (!person.IsAlive() || person.SnapPeg.OrNone() is not { } seat) continue;
            if (seat.GetAbove<KiroBrick>() is { } brick && bricksToClear.Contains(brick)) person.JumpOff();
            else AnchoredHumanBricks.Add(person);
        }
        UpdateAllWorldOutilnes();
        UpdateHumanPegsAvailability();
        SuckUpBricks(bricksToClear);
        resetButton.OrNone()?.IsInteractable = AnchoredKiroBricks.Count > resetAvailableBrickCountTreshold;
    }

    public void SuckUpBricks(List<KiroBrick> bricks)
    {
        bricks.RemoveAll(static brick => !brick.IsAlive());
        Run(SuckUp(bricks));
    }

    // They are plain things from now on: nobody can catch them any more.
    IEnumerator<Wait> SuckUp(List<KiroBrick> bricks)
    {
        var corner = Camera.Main?.FromScreen(new(Screen.Width, Screen.Height, 20)) ?? default;
        var things = bricks.OrderBy(brick => Vector3.DistanceSquared(brick.Transform.Position, corner)).Select(brick => brick.Transform).ToList();
        foreach (var brick in bricks)
        {
            brick.Transform.Parent = null;
            brick.Get<Body>()?.Remove();
            brick.Remove();
        }
        Run(FadeVacuum(1, vacuumLoopPitch, .3f));
        float interval = MathF.Min(1f / things.Count, .25f);
        foreach (var thing in things)
        {
            Run(FlyAway(thing));
            yield return interval < Time.PhysicsStep ? Wait.Frame : Wait.Seconds(interval);
        }
        yield return Wait.Seconds(1);
        Run(FadeVacuum(0, 0, 1.5f));
    }

    IEnumerator<Wait> FlyAway(Transform thing)
    {
        var look = thing.Object.GetBelow<Renderer>();
        bool IsSeen() => thing.IsAlive() && look is null or { IsVisible: true };

        var velocity = new Vector3(0, 2 * pegHeight, 0);
        var standing = thing.IsAlive() ? thing.Rotation : default;
        float duration = Chance.Between(.2f, .3f);
        for (float time = 0; time < duration && IsSeen(); time += Time.Delta)
        {
            thing.Rotation = standing * AboutDepth((shakeCurve?.At(time / duration) ?? 0) * ShakeAngle);
            thing.Position += velocity * Time.Delta;
            yield return Wait.Frame;
        }
        float spin = 0, spinning = Chance.Between(180, 720f) * (Chance.Happens(.5f) ? 1 : -1);
        while (IsSeen() && thing.Position.Y < GoneAbove)
        {
            velocity += pull * ((MathF.Abs(thing.Position.Y) + 1) * Time.Delta);
            thing.Position += velocity * Time.Delta;
            spin += spinning * Time.Delta;
            thing.Rotation *= AboutDepth(spin * Time.Delta);
            yield return Wait.Frame;
        }
        if (thing.IsAlive()) thing.Object.Destroy();
        PlaySuckIn();
    }

    // The way the hands of a clock go, as the viewer sees it.
    static Quaternion AboutDepth(float degrees) => Quaternion.CreateFromAxisAngle(-Vector3.UnitZ, float.DegreesToRadians(degrees));

    // Two bricks that go at once make one sound.
    void PlaySuckIn()
    {
        if (suckInClips.Length == 0 || suckInsEffectAudioSource is not { } source) return;
        if (source.IsPlaying && Time.Now - lastSuckIn <= .01) return;
        lastSuckIn = Time.Now;
        source.Pitch = Chance.Between(.8f, 1.2f);
        source.PlayOneShot(Chance.Pick(suckInClips));
    }

    IEnumerator<Wait> FadeVacuum(float volume, float pitch, float duration)
    {
        var run = vacuumFade.Next();
        if (vacuumCleanerAudioSource is not { } source) yield break;
        var (fromVolume, fromPitch) = (source.Volume, source.Pitch);
        if (volume > 0) source.Play();
        for (float time = 0; time < duration; time += Time.Delta)
        {
            (source.Volume, source.Pitch) = (Blend.Between(fromVolume, volume, time / duration), Blend.Between(fromPitch, pitch, time / duration));
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        (source.Volume, source.Pitch) = (volume, pitch);
        if (volume <= 0) source.Stop();
    }
}
