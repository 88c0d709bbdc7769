namespace Mobbi.SoundsOfSummer;

/// <summary>Builds the reef's six singing sea creatures and the progress row for their notes.</summary>
sealed class SingingCreatures(SubScene scene, SceneController_UNDE controller)
{
    const float OffscreenX = 9.5f;

    // Touch area of a creature with a scale of 1, in units. Its depth is the same for all creatures.
    const float TouchWidth = 1.5f;
    const float TouchHeight = 1.5f;
    const float TouchDepth = .8f;
    const float CentreHeight = .7f;

    /// <summary>Z offset of the glow and sparkles in front of a sea creature, for a creature scale of 1.</summary>
    const float FrontZ = -.75f;

    const float GlowRadius = 1.3f;
    const float RaisedGlowHeight = .95f;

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
            AddCreature(new(ReefToys.Coral, "Coral", new(-3.75f, 0, .3f), Scale: 1.6f, new(0xFF8A70), Note: 1)),
            AddCreature(new(Toy.Animal("starfish"), "Starfish", new(-1.8f, 0, -1.5f), Scale: 1.75f, new(0xFFDC50), Note: 3)
            {
                TouchSize = .55f,
            }),
            AddCreature(new(ReefToys.Flower, "Sea flower", new(3.35f, 0, .1f), Scale: 1.55f, new(0xC58CFF), Note: 5)),
        ];
        manager.additionalCreatures =
        [
            AddSwimmingCreature(new(Toy.Animal("turtle"), "turtle", new(-3.2f, 3.35f, 0), Scale: 2.1f, new(0x7CF0A0), Note: 6), side: -1),
            AddSwimmingCreature(
                new(Toy.Animal("whale calf"), "whale calf", new(0, 3.65f, .4f), Scale: 2.4f, new(0x7CC4FF), Note: 2), side: -1),
            AddSwimmingCreature(
                new(Toy.Animal("clownfish"), "clownfish", new(3.2f, 3.35f, 0), Scale: 2.2f, new(0xFFA060), Note: 8), side: 1),
        ];
        canvas.Object.IsActive = false;
    }

    /// <summary>Adds a sea creature that swims in from the side in a later level.</summary>
    /// <param name="side">Side that the creature comes from: -1 for left, 1 for right.</param>
    SequenceCreature_UNDE AddSwimmingCreature(CreatureDescription description, float side)
    {
        // At the same scale, swimming animals are about half as large as the creatures on the seabed.
        var creature = AddCreature(description with { TouchSize = .5f });
        var body = creature.highlight.creatureObject;
        var animator = body.Object.RequireInChildren<Animator>();
        animator.Controller = swimmer;
        creature.creatureMovement = creature.Add<CreatureMovement_UNDE>(movement =>
        {
            movement.animator = animator;
            movement.rotationObject = body.Parent!;
            movement.targetPosition = description.Position;
            movement.startingPosition = description.Position with { X = side * OffscreenX };
            movement.startingRotation = new(0, side * -90, 0);
            movement.targetRotation = new(0, SubScene.FacingCamera + side * 24, 0);
        });
        return creature;
    }

    /// <summary>Adds a sea creature that sings its note when tapped.</summary>
    SequenceCreature_UNDE AddCreature(CreatureDescription description)
    {
        var root = scene.Add(description.Name, description.Position);
        var body = AddBody(root, description);
        float size = description.TouchSize * description.Scale;
        Vector3 centre = new(0, CentreHeight * size, 0);
        var front = centre with { Z = FrontZ * size };
        root.AddTouchArea(new Vector3(TouchWidth * size, TouchHeight * size, TouchDepth), centre);
        // The glow of a creature on the ground is raised, because the ground would hide its lower half.
        var glowPosition = description.IsSwimming ? front : front with { Y = RaisedGlowHeight * size };
        var glow = AddGlow(root, glowPosition, description.Colour, radius: GlowRadius * size);
        return root.Add<SequenceCreature_UNDE>(creature =>
        {
            creature.sequenceManager = controller.sequenceManager;
            creature.soundEffect = SFX.NoteName(KeyMode.steeldrum, description.Note, SFX.NoteNames[description.Note - 1], variation: 1);
            creature.touchInput = root.Add<MobbiTouchInput>();
            creature.touchInput.OnTouchOrLenientTap += creature.HandlePressed;
            creature.highlight = AddHighlight(root, body, glow, sparklesPosition: front, size);
            creature.breadcrumbPrefab = AddNoteIconTemplate(description);
        });
    }

    Transform AddBody(SceneObject creature, CreatureDescription description)
    {
        var body = creature.AddChild("Heading", default, new(0, SubScene.FacingCamera, 0)).AddChild("Body").Transform;
        var model = scene.Add(description.Toy, yaw: 0, scale: description.Scale, parent: body).DisableColliders();
        // Models without joints already face the viewer.
        if (!description.IsRigged) model.Transform.LocalEulerAngles = new(0, 180, 0);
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

    BreadcrumbItem_UNDE AddNoteIconTemplate(CreatureDescription description)
    {
        var rect = controller.canvas.Require<UiRoot>().Rect.AddChild($"{description.Name} dot", new(98));
        var icon = rect.Add<BreadcrumbItem_UNDE>(icon =>
        {
            icon.image = rect.Add<UiImage>();
            icon.image.ReceivesTouches = false;
            icon.emptySprite = ReefToys.CreateEmptyIcon(description.Colour);
            icon.filledSprite = ReefToys.CreateFilledIcon(description.Toy, yaw: description.IsRigged ? 160 : 0);
        });
        SubScene.MakeTemplate(rect.Object);
        return icon;
    }
}
