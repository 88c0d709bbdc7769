using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Star-shaped brick that shows a new constellation when tapped, and then glows in the constellation's colour.</summary>
public sealed class StarGazingTappableBrick : AbstractTappable
{
    /// <summary>Fade time of the brick's pulsating glow, in or out, in seconds.</summary>
    const float PulseTime = 1;

    const float MinPulseAlpha = .5f;
    const float HopHeight = .33f;
    const float HopTime = 1;

    static readonly RgbaColour yellow = new(1, .86f, .3f);

    public StarGazingController starGazingController = null!;
    public ParticleSystem glowParticles = null!;
    public KiroPlasticMaterial lightBrick = null!;
    public KiroPlasticMaterial starBrick = null!;

    /// <summary>Renderer of the glow behind the brick.</summary>
    public SpriteRenderer glowRenderer = null!;

    Tweener? pulse;
    Tweener? hop;

    /// <summary>Makes the brick's glow pulsate continuously.</summary>
    public void StartPulsing()
    {
        pulse?.Kill();
        pulse = Tweening.FromTo(this, 1, MinPulseAlpha, PulseTime, alpha => glowRenderer.Colour = yellow.WithAlpha(alpha))
            .Repeat(Tweener.Infinite, LoopMode.PingPong).WithEase(Ease.InOutSine);
    }

    /// <summary>Makes the brick hop, to prompt the player to tap it.</summary>
    public void Hop()
    {
        hop?.CompleteNow();
        hop = Transform.PunchPosition(new(0, HopHeight, 0), HopTime, vibrato: 1, elasticity: .6f);
        Sound.PlayIfIdle(SFX.rem_mobbi_prompt_01);
    }

    protected override void HandleTap()
    {
        Sound.PlayIfIdle(SFX.rem_brick_starlight, Transform);
        var colour = starGazingController.InitStargazing().GlowColor;
        glowParticles.StartColourChoices = [colour];
        glowParticles.Play();
        starBrick.Color = colour;
        lightBrick.Color = RgbaColour.Lerp(RgbaColour.White, colour, .5f);
    }
}
