namespace Mobbi.PlayHouse;

/// <summary>The drawer out of which a balloon floats at each tap, until the room is full.</summary>
sealed class PlayroomBalloonDraw : Component, IPointerClick
{
    /// <summary>With more than this many in the room, no further one comes.</summary>
    const int MaxBalloons = 15;

    const float SpawnSize = .5f;
    const float SpawnRangeX = 1.5f;
    const float SpawnOffsetY = 2;
    const float SpawnOffsetMinZ = 1;
    const float SpawnOffsetMaxZ = 2.5f;

    public PlayroomController room = null!;

    /// <summary>The template of all balloons.</summary>
    public Balloon balloon = null!;

    public Transform spawnPoint = null!;

    /// <summary>Answers to "Open" and "Wobble".</summary>
    public Animator drawAnimator = null!;

    /// <summary>Half the extra height of a balloon over its way out.</summary>
    public KeyCurve spawnWobbleY = new((0, 0), (.3f, .12f), (.7f, -.04f), (1, 0));

    public Colour[] balloonColours = [];
    public SoundClip? drawOpenClip;

    Coroutine? spawning;

    /// <summary>Those that float about.</summary>
    public int BalloonCount { get; set; }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (spawning is { IsRunning: true } || BalloonCount > MaxBalloons) return;
        SpawnBalloon();
    }

    public void SpawnBalloon() => spawning = Run(MoveBalloonOut());

    public void DrawWobble() => Move("Wobble");

    void Move(string trigger)
    {
        drawAnimator.SetTrigger(trigger);
        room.aSource.PlayOneShot(drawOpenClip);
    }

    IEnumerator<Wait> MoveBalloonOut()
    {
        Move("Open");
        yield return Wait.Seconds(.5f);
        var start = spawnPoint.Position;
        var target = start + new Vector3(Chance.Range(-SpawnRangeX, SpawnRangeX), SpawnOffsetY,
            -Chance.Range(SpawnOffsetMinZ, SpawnOffsetMaxZ));
        var next = balloon.Object.Copy(at: start, isActive: true).Require<Balloon>();
        next.balloonMesh.Colour = Chance.Pick(balloonColours);
        yield return Over(1.25f, progress =>
        {
            next.Transform.Position = Vector3.Lerp(start, target, progress).Add(y: 2 * spawnWobbleY.Evaluate(progress));
            next.Transform.LocalScale = new(float.Lerp(SpawnSize, 1, progress));
        });
        next.DisableKinematic();
        BalloonCount++;
    }
}
