namespace Mobbi.FamilyCamping;

/// <summary>Extension methods that add family members to a scene, and give them the components to look around and hold things.</summary>
static class FamilyFigures
{
    // Limits of the direction in which figures look around by themselves. They keep the gaze ahead and level, so that neither hats nor hair
    // cover the faces.
    static readonly Vector3 minGaze = new(-2.5f, 1.2f, 3);
    static readonly Vector3 maxGaze = new(2.5f, 2.2f, 6);

    /// <summary>Adds a family member to a scene, with the standard sounds for people.</summary>
    /// <param name="controller">One of the animator controllers in <see cref="CamperAnimators"/>.</param>
    public static SceneObject AddCamper(this Scene scene, Appearance appearance, AnimatorController controller, Vector3 position = default,
        float yaw = 0, Transform? parent = null)
    {
        var person = scene.Add(Toy.RoundPerson(appearance), position, yaw, parent: parent);
        person.Require<Animator>().Controller = controller;
        person.Add<PersonSounds>();
        return person;
    }

    /// <summary>Adds a character component to a person, which controls the whole figure including its head.</summary>
    public static T WithCharacter<T>(this SceneObject person) where T : Human, new() => person.AddCharacter<T>(static character =>
    {
        character.lookRangeMin = minGaze;
        character.lookRangeMax = maxGaze;
    });

    /// <summary>Adds a head controller to a person without a character component. See also <see cref="WithCharacter"/>.</summary>
    public static MobbiCharacterHead AddCharacterHead(this SceneObject person) =>
        person.AddHeadController<MobbiCharacterHead>(static head =>
        {
            head.lookRangeMin = minGaze;
            head.lookRangeMax = maxGaze;
        });

    /// <summary>Adds an attach point in front of a person's belly, for the guitar that the person plays.</summary>
    public static Transform AddGuitarHold(this SceneObject person) =>
        person.Require(HoldSockets.Belly).AddChild("Hands", new(.1f, .1f, .3f)).Transform;
}
