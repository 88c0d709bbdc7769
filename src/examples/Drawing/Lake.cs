namespace Toybox.Examples;

/// <summary>A wide lake under the evening sky, with boats of many sizes of waves around them.</summary>
sealed class Lake : Scene
{
    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 8, -24), "Camera");
        (eye.IsMain, eye.Transform.LocalAngles) = (true, new(6, 0, 0));
        Add<Stage>().Mood = Moods.Beach;
        this.Pave(6, -2, -1, static (_, _, share) => Palette.Straw.Mix(Palette.Honey, share * .1f));
        this.RaiseHills();
        this.HangSky(new(-14, 14, 44), false, new(13, 14, 40), new(-2, 16, 42));
        this.Paint("Ground", Model.Of(b => b.Block(new(80, .2f, 17), .05f)), new(0, -1.2f, 6.2f), Palette.Lagoon.Mix(Palette.Sky, .35f));
        var water = Add("Water", new(0, -.15f, 6.2f)).With<ModelRenderer>();
        (water.Model, water.Colour, water.Opacity, water.Role) = (Model.Of(b => b.Lid(80, 17, .02f)), Palette.Sky.Mix(Palette.Ocean, .3f),
            .7f, Role.Water);
        foreach (var (x, z, yaw) in new[] { (-6f, 4f, 80f), (3.5f, 7f, -100f), (9f, 2.5f, -60f) })
            Add(Toy.Animal("duck"), new(x, -.45f, z), yaw, 1.4f);
        Add(Toy.Person(Folk.Pirate), new(-1.5f, 0, -3.5f), 170);
        Add(Spray.Splash, new(3.2f, 0, 1.2f)).With<Again>().every = 1.5f;
        var rings = Add(Spray.Ripples, new(3.2f, -.12f, 1.2f)).Get<ParticleSystem>()!;
        (rings.Shape, rings.Rate, rings.Size) = (ParticleShape.Point, 2, 3);
    }
}
