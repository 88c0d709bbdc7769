namespace Toybox.Toys.Household;

/// <summary>Extension methods that add hanging lamps and disco balls to the ceiling of a room.</summary>
public static class CeilingPrefabs
{
    static readonly Model cord =
        Model.Create(static mesh => mesh.SetPaint(Palette.Milk).AddPole(radius: .045f, bottom: .8f, top: 9, segments: 6));

    // Lampshade with its bulb.
    static readonly Model shade = Model.Create(static mesh =>
    {
        Vector2[] inside = [new(0, .3f), new(1.1f, 0)];
        Vector2[] outside = [new(1.2f, .06f), new(.95f, .62f), new(.3f, 1.02f), new(0, 1.06f)];
        mesh.AddRevolved(segments: 30, edgeRadius: .08f, [.. inside, .. outside]);
        mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .15f)).AddSphere(default, radius: .42f);
    });

    static readonly Model litBulb =
        Model.Create(static mesh => mesh.SetPaint(new Colour(0xFFF0B0).Unlit()).AddSphere(default, radius: .46f));

    /// <summary>Adds a ceiling lamp that the player switches on and off by tapping. The origin is at the centre of the bulb.</summary>
    /// <example section="Lamps and music" seen="PlayHouse/Kitchen">
    /// `lamp.AddHangingLamp&lt;T&gt;(colour)`. See also `Radios` and `SlidingDrawer`
    /// </example>
    public static T AddHangingLamp<T>(this SceneObject sceneObject, Colour colour) where T : HangingLamp, new()
    {
        var group = AddHangingGroup(sceneObject, "Lamp");
        var renderer = group.Add<ModelRenderer>();
        renderer.Model = shade;
        renderer.Colour = colour;
        renderer.Role = RenderRole.Wall;
        var rays = group.AddChild("Light");
        rays.Add<ModelRenderer>().Model = litBulb;
        rays.AddChild("Shine", new(0, -.5f, -.6f)).Add<Glow>(static glow =>
        {
            glow.Radius = 3.4f;
            glow.Range = 13;
        });
        rays.IsActive = false;
        var source = sceneObject.Add<SoundSource>();
        return sceneObject.Add<T>(lamp =>
        {
            lamp.lightGroup = group;
            lamp.lightRays = rays;
            lamp.soundSource = source;
            lamp.lightOn = Sound.GetClip("light_switch_on");
            lamp.lightOff = Sound.GetClip("light_switch_off");
        });
    }

    /// <summary>Adds a disco ball that can be lowered from the ceiling. The origin is at the centre of the ball.</summary>
    /// <example section="Lamps and music" seen="DoctorDoctor/WaitingRoom">
    /// `lamp.AddMirrorBall&lt;DiscoBall&gt;()`. Handle `OnColorChange` with `DiscoLight.FlashColor`. For dancing: `DiscoDanceLoopState`
    /// </example>
    public static T AddMirrorBall<T>(this SceneObject sceneObject) where T : MirrorBall, new()
    {
        const float Size = 1.5f, HookHeight = 1.6f;
        var group = AddHangingGroup(sceneObject, "Ball");
        var ball = group.AddChild("Mirrors", new(0, HookHeight * Size, 0), scale: Size);
        Toy.DiscoBall().Build(ball);
        return sceneObject.Add<T>(mirrorBall =>
        {
            mirrorBall.ballGroup = group;
            mirrorBall.renderer = ball.Require<Renderer>();
        });
    }

    static SceneObject AddHangingGroup(SceneObject sceneObject, string name)
    {
        var group = sceneObject.AddChild(name);
        group.Transform.Sizing = Sizing.Toy;
        // The wall role disables the cord's shadow, which would look like a smudge on the wall.
        group.AddChild("Cord").Add<ModelRenderer>(static renderer => renderer.Role = RenderRole.Wall).Model = cord;
        CollisionShape.Sphere(1.3f, new(0, .3f, 0)).AddTo(group);
        return group;
    }
}
