namespace Toybox.Toys.Stickers;

/// <summary>Animates stickers that the vacuum cleaner of a <see cref="StickerGame"/> sucks up.</summary>
static class StickerVacuum
{
    const float MinSeconds = 1, MaxSeconds = 2;

    // Maximum rotation of a sticker that is sucked up, and maximum angle of its flutter, in degrees.
    const float MaxTurn = 90, MaxFlutterAngle = 8;

    /// <summary>Makes a sticker flutter, turn and fly up until it is off-screen, within a random time.</summary>
    /// <param name="height">Height in the <see cref="StickerGame.stickerContainer"/> at which the sticker is off-screen.</param>
    public static Tweener SuckUp(Sticker sticker, float height)
    {
        var transform = sticker.Transform;
        float seconds = GameRandom.Range(MinSeconds, MaxSeconds);
        var end = transform.LocalPosition with { Y = height, Z = 0 };
        var endAngles = transform.LocalEulerAngles + new Vector3(0, 0, GameRandom.Range(-MaxTurn, MaxTurn));
        float flutterAngle = GameRandom.Happens(.5f) ? MaxFlutterAngle : -MaxFlutterAngle;
        var viewDirection = sticker.Game.Camera.Transform.Forward;
        return Tweening.Sequence(sticker)
            .Append(transform.MoveLocalTo(end, seconds).WithEase(Ease.InExpo))
            .Join(transform.RotateLocalTo(endAngles, seconds / 2))
            .Join(transform.PunchAroundAxis(viewDirection, flutterAngle, .75f * seconds, vibrato: 13, elasticity: .5f));
    }
}
