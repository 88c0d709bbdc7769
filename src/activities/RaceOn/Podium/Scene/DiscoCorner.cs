namespace Mobbi.RacingCars;

/// <summary>Extension methods that add a disco ball with its light, and the radio that turns it on.</summary>
static class DiscoCorner
{
    /// <summary>Adds the disco ball with its light, and the stage light that hangs in its place while the ball is hidden.</summary>
    public static DiscoBall_TRPY AddDiscoBall(this Scene scene)
    {
        var position = new Vector3(-2.3f, 4.15f, -.4f);
        var ball = scene.Add("Disco ball", position).AddMirrorBall<DiscoBall_TRPY>();
        ball.lightToggle = scene.Add("Stage light", position).AddHangingLamp<LightToggle_TRPY>(Palette.Plum);
        var discoLight = scene.Add<CubeMapLight>(position, name: "Disco light");
        ball.discoBallShaderEffect = discoLight;
        discoLight.brightness = 1.5f;
        discoLight.projector = discoLight.Add<Projector>(static projector => projector.FirstColour = new(0xE080FF));
        ball.spotProjector = discoLight.projector;
        ball.discoParticles = scene.Add(ParticleEffect.Sparkles, position.Add(y: .3f), scale: 1.6f).Require<ParticleSystem>();
        ball.discoParticles.PlaysOnStart = false;
        return ball;
    }

    public static Radio_TRPY AddRadio(this Scene scene, DiscoBall_TRPY discoBall)
    {
        var radio = scene.Add(Toy.Radio(Palette.Honey), new(-3.45f, 0, -2.5f), yaw: -14, scale: 1.2f);
        return radio.Add<Radio_TRPY>(component =>
        {
            component.draggingPlane = radio.Transform.Position;
            component.animator = radio.Add<Animator>(static animator => animator.Controller = Radios.Controller);
            component.particles = Radios.Notes.Instantiate(radio.Transform, new(0, .9f, -.3f)).Require<ParticleSystem>();
            component.discoBall = discoBall;
        });
    }
}
