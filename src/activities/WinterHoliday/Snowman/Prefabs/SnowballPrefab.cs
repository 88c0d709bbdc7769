namespace Mobbi.WinterHoliday;

/// <summary>Snowball thrown by the kids, and the puff of snow into which it bursts.</summary>
static class SnowballPrefab
{
    /// <summary>Particle effect for a puff of snow.</summary>
    public static readonly ParticleEffect Puff = new("Snow puff", static system =>
    {
        system.Model = ParticleArt.Puff;
        system.StartColourChoices = [new(.96f, .98f, 1), new(.86f, .92f, 1)];
        system.PlaysOnStart = false;
        system.Loops = false;
        system.DestroysObject = true;
        system.Rate = 0;
        system.Duration = .2f;
        system.Bursts.Add(new(0, 22));
        system.Shape = EmissionShape.Hemisphere(.2f);
        system.Speed = (2, 5);
        system.Size = (.2f, .6f);
        system.Gravity = 9;
        system.Drag = 1.5f;
        system.Lifetime = (.5f, 1);
        system.SizeOverLife = KeyframeCurve.Linear((0, .5f), (.2f, 1), (1, 0));
    });

    /// <summary>Adds the inactive prefab of the thrown snowballs.</summary>
    public static SceneObject AddTo(Scene scene)
    {
        var ball = scene.Add("Snowball");
        var sphere =
            Model.Create(static mesh => mesh.SetPaint(new Colour(0xF4F8FF).WithGloss(.1f)).AddSphere(default, radius: .26f, detail: 5));
        ball.AddRenderer(sphere);
        ball.Add<ThrownSnowball>(snowball =>
        {
            snowball.snowballHitCharacterParticle = AddPuff(scale: 1.6f);
            snowball.snowballDestroyedParticle = AddPuff(scale: 1);
            snowball.puffClip = WinterSounds.Book.GetClip("puff");
        });
        ball.IsActive = false;
        return ball;

        ParticleSystem AddPuff(float scale)
        {
            var puff = scene.Add(Puff, scale: scale);
            puff.IsActive = false;
            return puff.Require<ParticleSystem>();
        }
    }
}
