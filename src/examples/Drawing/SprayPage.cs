namespace Toybox.Examples;

/// <summary>All ready-made sprays side by side with their names; and toys that are muddy, grey, tinted or dull.</summary>
sealed class SprayPage : SubScene
{
    const float Apart = 4.9f;

    static readonly ParticleEffect[] sprays = [ParticleEffect.Confetti, ParticleEffect.Stars, ParticleEffect.Hearts, ParticleEffect.Bubbles,
        ParticleEffect.Fountain, ParticleEffect.Splash, ParticleEffect.Ripples,
        ParticleEffect.Smoke, ParticleEffect.Dust, ParticleEffect.Sparkles, ParticleEffect.Rain];

    protected override void Build()
    {
        LookFrom(new(0, 15, -27), new(0, 2.7f, 5));
        this.Paint("Table", Model.Of(b => b.Table()), default);
        foreach (var (i, spray) in sprays.Index())
        {
            Vector3 at = new((i < 6 ? i - 2.5f : i - 8) * .8f * Apart, 0, i < 6 ? 9.5f : 2.5f);
            var thing = Add(spray, at with { Y = spray == ParticleEffect.Rain ? 3.5f : .3f });
            if (!thing.Require<ParticleSystem>().PlaysOnStart) thing.Add<RepeatingParticles>();
            Label(spray.Name, at);
        }
        Coat(-2, Toy.Animal("sheep"), "Half muddy", coat => coat.Set(Surface.DirtAmount, .5f));
        Coat(-1, Toy.Animal("sheep"), "Muddy", coat => coat.Set(Surface.DirtAmount, 1f));
        Coat(0, Toy.Person(Characters.Farmer), "Grey", coat => coat.Set(Surface.ColourAmount, 0f));
        Coat(1, Toy.Person(Characters.Farmer), "Frozen", coat =>
        {
            coat.Set(Surface.BlendColour, (Tint)Palette.Sky.Mix(Palette.Milk, .4f));
            coat.Set(Surface.BlendAmount, .65f);
        });
        Coat(2, Toy.Person(Characters.Farmer), "Rubber", coat => coat.Set(Surface.Smoothness, .1f));
    }

    void Coat(int column, Toy toy, string name, Action<MaterialProperties> change)
    {
        Vector3 at = new(column * Apart, 0, -4.5f);
        change(Add(toy, at, 165, .9f).Require<RiggedModelRenderer>().Properties);
        Label(name, at);
    }

    void Label(string name, Vector3 at) => Add<Caption>(at - .75f * Vector3.UnitZ).Text = name;
}
