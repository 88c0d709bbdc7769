namespace Toybox.Examples;

/// <summary>All ready-made sprays side by side with their names; and toys that are muddy, grey, tinted or dull.</summary>
sealed class SprayPage : Scene
{
    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 15, -27), "Camera");
        (eye.IsMain, eye.Transform.LocalAngles) = (true, new(21, 0, 0));
        Add<Stage>();
        this.Paint("Table", Model.Of(b => b.Table()), default);
        Spray[] sprays = [Spray.Confetti, Spray.Stars, Spray.Hearts, Spray.Bubbles, Spray.Fountain, Spray.Splash, Spray.Ripples,
            Spray.Smoke, Spray.Sparkles, Spray.Rain];
        for (int i = 0; i < sprays.Length; i++)
        {
            var at = new Vector3((i % 5 - 2) * 4.9f, sprays[i] == Spray.Rain ? 3.5f : .3f, i < 5 ? 9.5f : 2.5f);
            var thing = Add(sprays[i], at);
            if (!thing.Get<ParticleSystem>()!.PlaysOnStart) thing.With<Again>().every = 2;
            Add<Caption>(at with { Y = 0, Z = at.Z - .6f }).Text = sprays[i].Name;
        }
        (string Name, Action<Values> Set)[] coats =
        [
            ("Half muddy", values => values.Set(Surface.DirtAmount, .5f)), ("Muddy", values => values.Set(Surface.DirtAmount, 1f)),
            ("Grey", values => values.Set(Surface.ColourAmount, 0f)), ("Frozen", values =>
            {
                values.Set(Surface.BlendColour, (Tint)Palette.Sky.Mix(Palette.Milk, .4f));
                values.Set(Surface.BlendAmount, .65f);
            }),
            ("Rubber", values => values.Set(Surface.Smoothness, .1f)),
        ];
        for (int i = 0; i < coats.Length; i++)
        {
            var toy = Add(i < 2 ? Toy.Animal("sheep") : Toy.Person(Folk.Farmer), new((i - 2) * 4.9f, 0, -4.5f), 165, .9f);
            coats[i].Set(toy.Get<PuppetRenderer>()!.Values);
            Add<Caption>(new((i - 2) * 4.9f, 0, -5.4f)).Text = coats[i].Name;
        }
    }
}
