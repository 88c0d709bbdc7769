namespace Mobbi.SpaceExplorers;

/// <summary>Shooting stars, meteors and particle effects shared by the sub-scenes of the SpaceExplorers play set.</summary>
static class SkyEffects
{
    /// <summary>Adds a shooting star and a meteor that occasionally cross the sky.</summary>
    /// <param name="z">World-space z coordinate of the shooting star. The meteor is one unit behind it.</param>
    public static void AddFlybys(Scene scene, float z)
    {
        var star = scene.Add<ShootingStar>(new(0, 0, z));
        star.nestedTransform = star.Object.AddChild("Star").WithModel(SkyModels.ShootingStar).Transform;
        AddTrail(star.nestedTransform, new(0xFFF0A8), width: .22f);

        var meteor = scene.Add<MeteorWithTrail>(new(0, 0, z + 1));
        meteor.nestedTransform = meteor.Object.AddChild("Meteor").Transform;
        meteor.rock = meteor.nestedTransform.Object.AddChild("Rock").WithModel(SkyModels.Rock).Transform;
        AddTrail(meteor.nestedTransform, new(0xFF9B3D), width: .5f);
    }

    static void AddTrail(Transform parent, Colour colour, float width)
    {
        var tail = new SceneObject(name: "Tail", parent).Add<TrailRenderer>();
        tail.Colour = colour;
        tail.Width = width;
    }

    /// <summary>
    /// Adds a touchable background that emits sparkles where the player drags. Only covers the lower half of the screen, so that the player
    /// can still swipe to another sub-scene in the upper half.
    /// </summary>
    public static void AddStardust(Scene scene)
    {
        var background = scene.Add("Stardust", new(0, -10, 2));
        background.AddTouchArea(new Vector3(60, 20.5f, .1f));
        background.Add<ParticleFloor>().pattern = Pattern.Plain(Palette.Night) with { GroundParticles = GroundParticles.Sparkles };
    }

    /// <summary>Adds an inactive confetti effect. It plays each time the returned object is activated.</summary>
    public static SceneObject AddConfetti(Scene scene, Vector3 position, Transform? parent = null)
    {
        var confetti = scene.Add("Confetti", position, parent: parent);
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            var cannon = scene.Add(ParticleEffect.Confetti, new(side * .4f, 0, 0), parent: confetti.Transform);
            cannon.Transform.Forward = new(side * .35f, 1, 0);
            cannon.Require<ParticleSystem>().PlaysOnStart = true;
        }
        confetti.IsActive = false;
        return confetti;
    }
}
