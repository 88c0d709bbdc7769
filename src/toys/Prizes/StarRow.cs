using Mobbi;

namespace Toybox.Toys.Prizes;

/// <summary>
/// Adds the stars for a <see cref="CollectableObject"/>: a row at the top of the screen, and the large star that flies to this row.
/// </summary>
public static class StarRow
{
    /// <summary>Size of the large reward star, in world units at the default distance from the camera.</summary>
    const float LargeSize = 1.6f;

    /// <summary>Size of a star in the row, in world units at the default distance from the camera.</summary>
    const float SmallSize = .46f;

    /// <summary>Scale of a collected star, relative to the pale placeholder behind it.</summary>
    const float CollectedStarScale = 1.04f;

    /// <summary>Canvas units per world unit at the default distance from the camera.</summary>
    const float CanvasUnitsPerUnit = 143.5f;

    /// <summary>
    /// Default spacing of the stars in the row, in canvas units. Reduced if the row would exceed <see cref="MaxRowWidth"/>.
    /// </summary>
    const float StarSpacing = 150;
    const float MaxRowWidth = 1150;

    /// <summary>
    /// Width of a star's slot before the row is scaled, in canvas units. <see cref="CollectableObject"/> requires this width.
    /// </summary>
    const float SlotWidth = 300;

    /// <summary>Adds a row of stars at the top of the screen. The player collects one star each time the game is completed.</summary>
    /// <param name="activeSceneCheck">Component that determines whether the scene is active: its <see cref="TransitionData"/> or its
    /// controller.</param>
    /// <param name="distance">Distance of the stars from the camera. All other objects in the scene must be farther away.</param>
    /// <example section="Rewards" seen="Cars/Build"/>
    public static CollectableObject AddStarRow(this Scene scene, int amount, Component activeSceneCheck, float distance = 14)
    {
        var canvas = AddCanvas(scene, distance);
        var row = canvas.Rect.AddChild("Row", new(900, 100), new(0, -34), new(.5f, 1));
        row.Object.Add<UiRow>(layout => layout.Align = Align.Centre);
        var slots = AddSlots(scene, row, amount);
        var prize = AddPrize(scene, canvas);

        var counter = scene.Add<CollectableObject>(name: "Star counter");
        counter.collectables = new()
        {
            CollectableObjectCanvas = canvas.Object,
            CollectionPositionLayoutGroup = row,
            CollectionPositions = [.. slots.Select(slot => slot.Transform)],
            CollectedObjects = [.. slots.Select(slot => slot.CollectedStar)],
            CollectedObjectsParticles = [.. slots.Select(slot => slot.Sparkles)],
            CollectableObjectContainer = prize.Container,
            ObjectAnimator = prize.Animator,
            ParticleGroup = prize.Sparkles,
        };
        counter.collectableAmount = amount;
        counter.activeSceneCheckObject = activeSceneCheck;
        prize.Star.Add<MobbiTouchInput>().OnTouch += (_, _, type) =>
        {
            if (type == MobbiTouchInputType.TouchBegin) counter.ObjectTapTrigger();
        };
        return counter;
    }

    static UiRoot AddCanvas(Scene scene, float distance)
    {
        var canvas = scene.Add<UiRoot>(name: "Prizes");
        canvas.ReferenceSize = new(2048, 1152);
        canvas.PlaneDistance = distance;
        canvas.Object.Add<CameraCanvas>();
        return canvas;
    }

    /// <summary>Slot for a star in the row: a pale placeholder, and the golden star that covers it once collected.</summary>
    readonly record struct Slot(Transform Transform, Transform CollectedStar, ParticleSystem Sparkles);

    /// <summary>Large star that appears in the middle of the screen and flies to the row.</summary>
    /// <param name="Container">Parent of the star, which moves on the canvas.</param>
    readonly record struct Prize(Transform Container, SceneObject Star, Animator Animator, ParticleSystem Sparkles);

    static Slot[] AddSlots(Scene scene, UiRect row, int amount)
    {
        float scale = MathF.Min(StarSpacing, MaxRowWidth / amount) / SlotWidth;
        row.Transform.LocalScale = new(scale);
        var missingStar = CreateMissingStar();
        var collectedStar = new Toy { Name = "Collected star", Model = Toy.Star().Model, CollisionShapes = [] };
        return [.. Enumerable.Range(1, amount).Select(AddSlot)];

        Slot AddSlot(int number)
        {
            var slot = row.AddChild($"Slot {number}", new(SlotWidth, 100));
            AddCentred(scene, missingStar, slot.Transform, SmallSize / scale);
            var collected = slot.Object.AddChild("Collected").Transform;
            AddCentred(scene, collectedStar, collected, SmallSize * CollectedStarScale / scale);
            return new(slot.Transform, collected, AddSparkles(scene, collected, radius: .75f, rate: 0));
        }
    }

    /// <summary>Creates the pale placeholder for a star that is not collected yet.</summary>
    static Toy CreateMissingStar() => new()
    {
        Name = "Missing star",
        Model = Toy.Star(Palette.Sky.Mix(Palette.Milk, .45f), hasFace: false).Model,
        Role = RenderRole.Backdrop,
    };

    static Prize AddPrize(Scene scene, UiRoot canvas)
    {
        var container = canvas.Object.AddChild("Prize").Transform;
        var star = AddCentred(scene, Toy.Star(), container, LargeSize);
        var animator = star.Add<Animator>(animator => animator.Controller = PrizeControllers.Star);
        var sparkles = AddSparkles(scene, canvas.Transform, radius: 2.2f, rate: 30);
        sparkles.Object.IsActive = false;
        return new(container, star, animator, sparkles);
    }

    /// <summary>Adds a toy that is centred on its parent.</summary>
    static SceneObject AddCentred(Scene scene, Toy toy, Transform parent, float size)
    {
        var centre = toy.Model![DetailLevel.Far].Bounds.Centre;
        var holder = parent.Object.AddChild("Holder", scale: size * CanvasUnitsPerUnit);
        var sceneObject = scene.Add(toy, new(0, -centre.Y, 0), parent: holder.Transform);
        // The stars keep their size in scenes with smaller toys.
        sceneObject.Transform.Sizing = Sizing.Grid;
        // The star must not cast shadows on distant objects.
        sceneObject.Require<ModelRenderer>().Role = RenderRole.Backdrop;
        return sceneObject;
    }

    static ParticleSystem AddSparkles(Scene scene, Transform parent, float radius, float rate)
    {
        var sparkles = scene.Add(ParticleEffect.Sparkles, scale: CanvasUnitsPerUnit, parent: parent).Require<ParticleSystem>();
        sparkles.Shape = EmissionShape.Sphere(radius, isHollow: true);
        sparkles.Rate = rate;
        sparkles.SimulatesInWorld = false;
        // Rotate the particle system into the plane of the canvas.
        sparkles.Transform.LocalRotation = Quaternion.Identity;
        return sparkles;
    }
}
