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
        this.Paint("Table", Model.Of(mesh => mesh.Table()), default);
        foreach (var (i, spray) in sprays.Index())
        {
            Vector3 position = new((i < 6 ? i - 2.5f : i - 8) * .8f * Apart, 0, i < 6 ? 9.5f : 2.5f);
            var sceneObject = Add(spray, position with { Y = spray == ParticleEffect.Rain ? 3.5f : .3f });
            if (!sceneObject.Require<ParticleSystem>().PlaysOnStart) sceneObject.Add<RepeatingParticles>();
            Label(spray.Name, position);
        }
        Coat(-2, Toy.Animal("sheep"), "Half muddy", properties => properties.Set(Surface.DirtAmount, .5f));
        Coat(-1, Toy.Animal("sheep"), "Muddy", properties => properties.Set(Surface.DirtAmount, 1f));
        Coat(0, Toy.Person(Characters.Farmer), "Grey", properties => properties.Set(Surface.ColourAmount, 0f));
        Coat(1, Toy.Person(Characters.Farmer), "Frozen", properties =>
        {
            properties.Set(Surface.BlendColour, (Tint)Palette.Sky.Mix(Palette.Milk, .4f));
            properties.Set(Surface.BlendAmount, .65f);
        });
        Coat(2, Toy.Person(Characters.Farmer), "Rubber", properties => properties.Set(Surface.Smoothness, .1f));
    }

    void Coat(int column, Toy toy, string name, Action<MaterialProperties> change)
    {
        Vector3 position = new(column * Apart, 0, -4.5f);
        change(Add(toy, position, 165, .9f).Require<RiggedModelRenderer>().Properties);
        Label(name, position);
    }

    void Label(string name, Vector3 position) => Add<Caption>(position - .75f * Vector3.UnitZ).Text = name;
}
