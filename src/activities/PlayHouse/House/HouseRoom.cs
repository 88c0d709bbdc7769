namespace Mobbi.PlayHouse;

/// <summary>
/// What all rooms are furnished with. Toys from the shop are half size here; the house's own furniture is drawn in units of the world, in
/// which a child is 1.6 high.
/// </summary>
abstract class HouseRoom : SubScene
{
    public override float ToySize => .5f;

    protected SceneObject AddFurniture(string name, Model model, Vector3 position, float yaw = 0) =>
        Add(name, position, new(0, yaw, 0)).WithModel(model);

    /// <summary>
    /// A rug. It is so thick that it would hide the feet of whoever stands on it from a finger that comes down beside them.
    /// </summary>
    protected SceneObject AddRug(Toy rug, Vector3 position, float scale = 1) => Add(rug, position, scale: scale).Untouchable();

    /// <summary>A toy that plays no part, but answers a tap.</summary>
    protected SceneObject AddOrnament(Toy toy, Vector3 position, string sound, float yaw = 0, float scale = 1)
    {
        var sceneObject = Add(toy, position, yaw, scale);
        sceneObject.WithTapResponse(HouseSounds.Book[sound]);
        return sceneObject;
    }

    protected SoundSource AddSoundSource(string name, string? loop = null, float volume = 1) => Add(name).Add<SoundSource>(source =>
    {
        source.Clip = loop is null ? null : HouseSounds.Clip(loop);
        source.Loops = loop is not null;
        source.Volume = volume;
    });

    /// <summary>For music that the child makes, which is heard also when parents have switched the background music off.</summary>
    protected SoundSource Instrument(string name, string? tune = null)
    {
        var source = AddSoundSource(name, tune);
        source.Loops = true;
        source.Bus = Sound.BusOf(SoundKind.Effect);
        return source;
    }

    /// <param name="rivals">The tune falls silent while one of these plays.</param>
    protected HouseTune AddTune(params SoundSource[] rivals)
    {
        var tune = Add<HouseTune>();
        tune.source = AddSoundSource("Tune", "mus_home_loop", volume: 0);
        tune.rivals = rivals;
        Entering += tune.Play;
        Leaving += tune.Stop;
        return tune;
    }

    protected T Person<T>(Appearance appearance, Vector3 position, float yaw = 180, string? name = null) where T : Human, new()
    {
        var person = base.Person<T>(appearance, position, yaw, moves: HouseMoves.Person);
        if (name is not null) person.Object.Name = name;
        person.Require<Animator>().SetInt("dance", Chance.Range(0, 3));
        // Large heads that turn any further show only hair.
        person.lookRangeMaxAngle = 40;
        person.lookRangeMin = person.lookRangeMin with { Y = 1 };
        return person;
    }

    protected T Pug<T>(Vector3 position, float yaw) where T : Animal, new()
    {
        var toy = Add(Toy.Animal("pug"), position, yaw, scale: 1.25f, name: "Pug");
        toy.Require<Animator>().Controller = HouseMoves.Dog;
        return toy.WithCharacter<T>();
    }

    /// <summary>A guitar whose origin is the middle of its belly, with its strings along z like the face of whoever plays it.</summary>
    protected SceneObject Guitar(Colour colour, Vector3 position, float lean)
    {
        var guitar = Add("Guitar", position, new(0, 180, lean));
        guitar.Transform.Sizing = Sizing.Toy;
        Toy.Guitar(colour).Build(guitar.AddChild("Look", new(0, -.66f, 0), new(0, 180, 0), scale: 1.4f));
        // Beside its neck one gets at what is behind it.
        return guitar.WithBox(new(1.4f, 1.4f, .6f), default).WithBox(new(.75f, 1.2f, .6f), new(0, 1.3f, 0));
    }

    protected static Transform AddGuitarHolder(Human person) =>
        AddChestAnchor(person, "Guitar holder", new(.14f, .36f, .68f), new(-8, 0, 64));

    protected static Transform AddChestAnchor(Human person, string name, Vector3 position, Vector3 angles) =>
        person.Require(Joint.Body).Object.AddChild(name, position, angles).Transform;
}
