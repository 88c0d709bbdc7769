namespace Mobbi.SoundsOfSummer;

/// <summary>Creates the six sea creatures that sing in the reef, and the progress row of their notes.</summary>
sealed class SingingCreatures(SubScene scene, SceneController_UNDE controller)
{
    const float OffscreenX = 9.5f;

    /// <summary>Names of the notes that the creatures can sing, from the lowest to the highest.</summary>
    static readonly string[] notes = ["C", "D", "E", "F", "G", "A", "B", "C"];

    static readonly AnimatorController swimmer = AnimalControllers.Animal.WithAliases("swimSpeed = walkSpeed");

    public void Build()
    {
        var canvas = scene.AddCanvas("Dots", new(1280, 720), distance: 6);
        controller.canvas = canvas.Object;
        var manager = scene.Add<SequenceManager_UNDE>(name: "Song");
        controller.sequenceManager = manager;
        manager.breadcrumbParent = canvas.Rect.AddChild("Row", new(700, 100), new(0, -22), new(.5f, 1));
        manager.initialCreatures =
        [
            AddCreature(ReefToys.Coral, "Coral", new(-3.75f, 0, .3f), scale: 1.6f, new(0xFF8A70), note: 1),
            AddCreature(Toy.Animal("starfish"), "Starfish", new(-1.8f, 0, -1.5f), scale: 1.75f, new(0xFFDC50), note: 3, touchSize: .6f),
            AddCreature(ReefToys.Flower, "Sea flower", new(3.35f, 0, .1f), scale: 1.55f, new(0xC58CFF), note: 5),
        ];
        manager.additionalCreatures =
        [
            AddSwimmingCreature("turtle", new(-3.2f, 3.35f, 0), side: -1, scale: 2.1f, new(0x7CF0A0), note: 6),
            AddSwimmingCreature("whale calf", new(0, 3.65f, .4f), side: -1, scale: 2.4f, new(0x7CC4FF), note: 2),
            AddSwimmingCreature("clownfish", new(3.2f, 3.35f, 0), side: 1, scale: 2.2f, new(0xFFA060), note: 8),
        ];
        canvas.Object.IsActive = false;
    }

    /// <summary>Adds a sea creature that sings a note.</summary>
    /// <param name="note">Number of the note that the creature sings, from 1 to 8.</param>
    /// <param name="touchSize">Size of the touch area and the glow, relative to the scale. Small creatures need less than 1, or they would
    /// cover their neighbours.</param>
    SequenceCreature_UNDE AddCreature(Toy toy, string name, Vector3 position, float scale, Colour colour, int note, float touchSize = 1)
    {
        var root = scene.Add(name, position);
        var body = AddBody(root, toy, scale);
        float size = touchSize * scale;
        float frontZ = -.75f * size;
        Vector3 centre = new(0, .62f * size, 0);
        root.AddTouchArea(new Vector3(1.5f * size, 1.35f * size, .8f), centre);
        // The glow of a creature on the ground is raised, because the ground would hide its lower half.
        float glowHeight = position.Y > 0 ? centre.Y : .95f * size;
        var glow = AddGlow(root, new(0, glowHeight, frontZ), colour, radius: 1.3f * size);
        return root.Add<SequenceCreature_UNDE>(creature =>
        {
            creature.sequenceManager = controller.sequenceManager;
            creature.soundEffect = SFX.NoteName(KeyMode.steeldrum, note, notes[note - 1], variation: 1);
            creature.touchInput = root.Add<MobbiTouchInput>();
            creature.touchInput.OnTouchOrLenientTap += creature.HandlePressed;
            creature.highlight = AddHighlight(root, body, glow, centre with { Z = frontZ }, size);
            creature.breadcrumbPrefab = AddNoteIconTemplate(toy, name, colour);
        });
    }

    Transform AddBody(SceneObject creature, Toy toy, float scale)
    {
        var body = creature.AddChild("Heading", default, new(0, SubScene.FacingCamera, 0)).AddChild("Body").Transform;
        var model = scene.Add(toy, yaw: 0, scale: scale, parent: body).DisableColliders();
        // Models without joints already face the viewer.
        if (toy.RiggedModel is null) model.Transform.LocalEulerAngles = new(0, 180, 0);
        return body;
    }

    static Glow AddGlow(SceneObject creature, Vector3 position, Colour colour, float radius) =>
        creature.AddChild("Glow", position).Add<Glow>(light =>
        {
            light.Colour = colour;
            light.Radius = radius;
        });

    Highlight_UNDE AddHighlight(SceneObject creature, Transform body, Glow glow, Vector3 sparklesPosition, float size) =>
        creature.Add<Highlight_UNDE>(highlight =>
        {
            highlight.glow = glow;
            highlight.creatureObject = body;
            highlight.particles = scene.AddBurst(ParticleEffect.Sparkles, sparklesPosition, creature.Transform, scale: size, seconds: .8f);
        });

    BreadcrumbItem_UNDE AddNoteIconTemplate(Toy toy, string name, Colour colour)
    {
        var rect = controller.canvas.Require<UiRoot>().Rect.AddChild($"Dot of the {name}", new(98));
        var icon = rect.Add<BreadcrumbItem_UNDE>(icon =>
        {
            icon.image = rect.Add<UiImage>();
            icon.image.ReceivesTouches = false;
            icon.emptySprite = ReefToys.CreateNoteIcon(toy, colour, isFilled: false, yaw: 0);
            icon.filledSprite = ReefToys.CreateNoteIcon(toy, colour, isFilled: true, toy.RiggedModel is null ? 0 : 160);
        });
        SubScene.MakeTemplate(rect.Object);
        return icon;
    }

    /// <summary>Adds a sea creature that joins in a later level and swims in from the side.</summary>
    /// <param name="side">Side from which the creature comes: -1 for the left, 1 for the right.</param>
    SequenceCreature_UNDE AddSwimmingCreature(string species, Vector3 position, float side, float scale, Colour colour, int note)
    {
        var creature = AddCreature(Toy.Animal(species), species, position, scale, colour, note);
        var body = creature.highlight.creatureObject;
        var animator = body.Object.RequireInChildren<Animator>();
        animator.Controller = swimmer;
        creature.creatureMovement = creature.Add<CreatureMovement_UNDE>(movement =>
        {
            movement.animator = animator;
            movement.rotationObject = body.Parent!;
            movement.targetPosition = position;
            movement.startingPosition = position with { X = side * OffscreenX };
            movement.startingRotation = new(0, side * -90, 0);
            movement.targetRotation = new(0, SubScene.FacingCamera + side * 24, 0);
        });
        return creature;
    }
}
