using Toybox.Toys.Parts;

namespace Toybox.Toys.Household;

/// <summary>Gives an object something that hangs from the ceiling. The object is the middle of the bulb or the ball.</summary>
public static class HouseholdDesigns
{
    static readonly Model cord = Model.Of(static b => b.In(Palette.Milk).Tube(.045f, 6, new(0, .8f, 0), new(0, 9, 0)));

    static readonly Model shade = Model.Of(static b =>
    {
        b.Turn(30, .08f, new(0, .3f), new(1.1f, 0), new(1.2f, .06f), new(.95f, .62f), new(.3f, 1.02f), new(0, 1.06f));
        b.In(Palette.Milk.Mix(Palette.Night, .15f)).Ball(default, .42f);
    });

    static readonly Model litBulb = Model.Of(static b => b.In(new Colour(0xFFF0B0).Bright()).Ball(default, .46f));

    public static T WithHangingLamp<T>(this SceneObject thing, Colour colour) where T : HangingLamp, new()
    {
        var group = Hang(thing, "Lamp");
        var look = group.With<ModelRenderer>();
        look.Model = shade;
        look.Colour = colour;
        look.Role = Role.Wall;
        var rays = group.Child("Light");
        rays.With<ModelRenderer>().Model = litBulb;
        rays.Child("Shine", new(0, -.5f, -.6f)).With<Glow>(static glow =>
        {
            glow.Radius = 3.4f;
            glow.Reach = 13;
        });
        rays.IsActive = false;
        var source = thing.With<SoundSource>();
        return thing.With<T>(lamp =>
        {
            lamp.lightGroup = group;
            lamp.lightRays = rays;
            lamp.aSource = source;
            lamp.lightOn = Sound.Clip("light_switch_on");
            lamp.lightOff = Sound.Clip("light_switch_off");
        });
    }

    public static T WithMirrorBall<T>(this SceneObject thing) where T : MirrorBall, new()
    {
        const float Size = 1.5f, BelowItsHook = 1.6f;
        var group = Hang(thing, "Ball");
        var ball = group.Child("Mirrors", new(0, BelowItsHook * Size, 0), scale: Size);
        Toy.DiscoBall().Furnish(ball);
        return thing.With<T>(it =>
        {
            it.ballGroup = group;
            it.renderer = ball.Get<Renderer>()!;
        });
    }

    static SceneObject Hang(SceneObject thing, string name)
    {
        var group = thing.Child(name);
        group.Transform.Sizing = Sizing.Toy;
        // Its shadow would be a smudge on the wall.
        group.Child("Cord").With<ModelRenderer>(static look => look.Role = Role.Wall).Model = cord;
        Solid.Ball(1.3f, new(0, .3f, 0)).Furnish(group);
        return group;
    }
}
