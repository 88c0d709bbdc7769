namespace Mobbi.WinterHoliday;

/// <summary>Polar bear that crosses the screen behind the snowman from time to time.</summary>
static class PolarBearPrefab
{
    /// <summary>Adds the polar bear behind the snowman.</summary>
    public static void AddTo(SubScene scene, Component controller)
    {
        var body = scene.Add(Toy.Animal("polar bear"), new(0, 0, 4.2f), yaw: 90, scale: 1.7f);
        body.Require<Animator>().Controller = WinterAnimators.Animals;
        SnowFootprints.Follow(body);
        var jumpPuff = scene.AddBurst(SnowballPrefab.Puff, new(0, .1f, 0), body.Transform, scale: 1.5f);
        jumpPuff.DestroysObject = false;
        body.Add<PolarBear>(bear =>
        {
            bear.activeSceneCheckObject = controller;
            bear.animator = body.Require<Animator>();
            bear.arrivePoint = scene.AddMarker("Bear arrival point", new(7.7f, 0, 4.2f));
            bear.pSystemJump = jumpPuff;
            bear.oneShotAudio = body.Add<SoundSource>();
            bear.tapClips = [Sound.GetClip("vo_polar_bear")];
            bear.direction = ScreenCrosser2022.CameoDirection.Yoyo;
        });
    }
}
