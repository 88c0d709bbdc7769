namespace Mobbi.PlayHouse;

/// <summary>
/// Base class for the rooms of the house, with methods for adding furniture. Shared models are at half their usual size here. The house's
/// own furniture is modelled in world units, in which a kid is 1.6 units tall.
/// </summary>
abstract class HouseRoom : SubScene
{
    public override float ToyScale => .5f;

    public SceneObject AddFurniture(string name, Model model, Vector3 position, float yaw = 0) =>
        Add(name, position, new(0, yaw, 0)).WithModel(model);

    /// <summary>Adds a rug with disabled colliders, because its thick collider would cover the feet of the characters.</summary>
    public SceneObject AddRug(Toy rug, Vector3 position, float scale = 1) => Add(rug, position, scale: scale).DisableColliders();

    /// <summary>Adds a decorative object that plays a sound when tapped.</summary>
    public SceneObject AddOrnament(Toy toy, Vector3 position, string sound, float yaw = 0, float scale = 1)
    {
        var sceneObject = Add(toy, position, yaw, scale);
        sceneObject.AddTapResponse(HouseSounds.Book[sound]);
        return sceneObject;
    }

    public SoundSource AddSoundSource(string name, string? loop = null, float volume = 1) => Add(name).Add<SoundSource>(source =>
    {
        source.Clip = loop is null ? null : HouseSounds.GetClip(loop);
        source.Loops = loop is not null;
        source.Volume = volume;
    });

    /// <summary>
    /// Adds a sound source for music that the player starts, such as a guitar. It stays audible when background music is turned off in the
    /// settings.
    /// </summary>
    public SoundSource AddInstrument(string name, string? tune = null)
    {
        var source = AddSoundSource(name, tune);
        source.Loops = true;
        source.Bus = Sound.GetKindBus(SoundKind.Effect);
        return source;
    }

    /// <summary>Adds the room's background music.</summary>
    /// <param name="competingSources">Sound sources of other music. The background music fades out while any of them is playing.</param>
    protected RoomMusic AddBackgroundMusic(params SoundSource[] competingSources)
    {
        var music = Add<RoomMusic>();
        music.source = AddSoundSource("Tune", loop: "mus_home_loop", volume: 0);
        music.competingSources = competingSources;
        Entering += music.Play;
        Leaving += music.Stop;
        return music;
    }

    public T AddPerson<T>(Appearance appearance, Vector3 position, float yaw = 180, string? name = null) where T : Human, new()
    {
        var person = base.AddRoundPerson<T>(appearance, position, yaw, animatorController: FamilyAnimators.Person);
        if (name is not null) person.Object.Name = name;
        person.Require<Animator>().SetInt("dance", GameRandom.Range(0, 3));
        // Limits the rotation of the head. Beyond this angle, only hair would be visible.
        person.lookRangeMaxAngle = 40;
        person.lookRangeMin = person.lookRangeMin with { Y = 1 };
        return person;
    }

    public T AddPugFigure<T>(Vector3 position, float yaw) where T : Animal, new()
    {
        var toy = Add(Toy.Animal("pug"), position, yaw, scale: 1.25f, name: "Pug");
        toy.Require<Animator>().Controller = FamilyAnimators.Dog;
        return toy.AddCharacter<T>();
    }

    /// <summary>Adds a guitar with its strings facing along z. The origin is at the centre of its body.</summary>
    public SceneObject AddGuitarProp(Colour colour, Vector3 position, float lean)
    {
        var guitar = Add("Guitar", position, new(0, 180, lean));
        guitar.Transform.Sizing = Sizing.Toy;
        Toy.Guitar(colour).Build(guitar.AddChild("Look", new(0, -.66f, 0), new(0, 180, 0), scale: 1.4f));
        // The neck has its own narrow collider, so that objects beside it can be touched.
        return guitar.WithBoxCollider(new(1.4f, 1.4f, .6f), default).WithBoxCollider(new(.75f, 1.2f, .6f), new(0, 1.3f, 0));
    }

    public static Transform AddGuitarHolder(Human person) =>
        AddChestAnchor(person, "Guitar holder", new(.14f, .36f, .68f), new(-8, 0, 64));

    public static Transform AddChestAnchor(Human person, string name, Vector3 position, Vector3 angles) =>
        person.Require(Joint.Body).Object.AddChild(name, position, angles).Transform;
}
