namespace Mobbi.PlayHouse;

/// <summary>Drawer that releases a balloon when tapped, until there are enough balloons in the room.</summary>
sealed class PlayroomBalloonDraw : Component, IPointerClick
{
    /// <summary>Number of balloons in the room beyond which the drawer releases no more.</summary>
    const int MaxBalloons = 15;

    const float SpawnSize = .5f;
    const float SpawnRangeX = 1.5f;
    const float SpawnOffsetY = 2;
    const float SpawnOffsetMinZ = 1;
    const float SpawnOffsetMaxZ = 2.5f;
    const float DrawerOpenSeconds = .5f;
    const float RiseSeconds = 1.25f;
    const float WobbleHeight = 2;

    public PlayroomController room = null!;

    /// <summary>Prefab of the balloons, kept inactive in the room.</summary>
    public Balloon balloon = null!;

    public Transform spawnPoint = null!;

    /// <summary>Drawer animator, with the triggers "Open" and "Wobble".</summary>
    public Animator drawAnimator = null!;

    /// <summary>
    /// Bobbing of a balloon as it floats out of the drawer: vertical offset over normalised time (0 to 1), as a fraction of
    /// <see cref="WobbleHeight"/>.
    /// </summary>
    public KeyframeCurve spawnWobbleY = new((0, 0), (.3f, .12f), (.7f, -.04f), (1, 0));

    public Colour[] balloonColours = [];
    public SoundClip? drawOpenClip;

    Coroutine? spawning;

    /// <summary>Number of balloons floating in the room.</summary>
    public int BalloonCount { get; set; }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (spawning is { IsRunning: true } || BalloonCount > MaxBalloons) return;
        SpawnBalloon();
    }

    public void SpawnBalloon() => spawning = RunCoroutine(MoveBalloonOut());

    IEnumerator<Wait> MoveBalloonOut()
    {
        PlayDrawerAnimation("Open");
        yield return Wait.Seconds(DrawerOpenSeconds);
        var start = spawnPoint.Position;
        float offsetX = GameRandom.Range(-SpawnRangeX, SpawnRangeX);
        float offsetZ = -GameRandom.Range(SpawnOffsetMinZ, SpawnOffsetMaxZ);
        var target = start + new Vector3(offsetX, SpawnOffsetY, offsetZ);
        var newBalloon = balloon.Object.Copy(position: start, isActive: true).Require<Balloon>();
        newBalloon.balloonMesh.Colour = GameRandom.Pick(balloonColours);
        yield return Over(RiseSeconds, progress =>
        {
            newBalloon.Transform.Position = Vector3.Lerp(start, target, progress).Add(y: WobbleHeight * spawnWobbleY.Evaluate(progress));
            newBalloon.Transform.LocalScale = new(float.Lerp(SpawnSize, 1, progress));
        });
        newBalloon.DisableKinematic();
        BalloonCount++;
    }

    /// <summary>Plays a drawer animation with the drawer's sound.</summary>
    /// <param name="trigger">Name of the animator trigger.</param>
    void PlayDrawerAnimation(string trigger)
    {
        drawAnimator.SetTrigger(trigger);
        room.aSource.PlayOneShot(drawOpenClip);
    }

    public void DrawWobble() => PlayDrawerAnimation("Wobble");
}
