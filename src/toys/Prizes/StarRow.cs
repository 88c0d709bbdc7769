using Mobbi;

namespace Toybox.Toys.Prizes;

/// <summary>
/// A row of stars at the upper edge of the picture, and the large star that fills it: what a <see cref="CollectableObject"/> needs.
/// </summary>
public static class StarRow
{
    /// <summary>
    /// How large the large one and those in the row are, in units of the world, 14 before the camera. Nearer they are smaller.
    /// </summary>
    const float Large = 1.6f, Small = .46f;

    /// <summary>The canvas counts in units of its own: so many are one of the world there.</summary>
    const float Unit = 143.5f;

    /// <summary>From one star of the row to the next, in units of the canvas, as long as there is room for all.</summary>
    const float Pitch = 150, LongestRow = 1150;

    /// <summary>Stars to collect over many rounds.</summary>
    /// <param name="isHere">Knows whether the child is here: the sub-scene's data, or its controller.</param>
    /// <param name="distance">How far before the camera they hang. Nothing of the game may be nearer.</param>
    /// <example when="Wins" seen="Cars/Build"/>
    public static CollectableObject AddStarRow(this Scene scene, int amount, Component isHere, float distance = 14)
    {
        var canvas = scene.Add<UiRoot>(name: "Prizes");
        (canvas.ReferenceSize, canvas.PlaneDistance) = (new(2048, 1152), distance);
        canvas.Object.Add<CameraCanvas>();
        var row = canvas.Rect.Add("Row", new(900, 100), new(0, -34), new(.5f, 1));
        row.Object.Add<UiRow>(line => line.Align = Align.Centre);
        // Whoever fills it reckons with slots that are 300 wide.
        float shrunk = MathF.Min(Pitch, LongestRow / amount) / 300;
        row.Transform.LocalScale = new(shrunk);

        var stars = new Collectables { CollectableObjectCanvas = canvas.Object, CollectionPositionLayoutGroup = row };
        var (star, missing) = (Toy.Star(), Toy.Star(Palette.Sky.Mix(Palette.Milk, .45f), face: false).Model);
        for (int i = 0; i < amount; i++)
        {
            var slot = row.Add($"Slot {i + 1}", new(300, 100));
            Hang(new Toy { Name = "Missing star", Model = missing, Role = RenderRole.Backdrop }, slot.Transform, Small / shrunk);
            var icon = slot.Object.AddChild("Collected").Transform;
            Hang(new Toy { Name = "Collected star", Model = star.Model, CollisionShapes = [] }, icon, Small * 1.04f / shrunk);
            stars.CollectionPositions = [.. stars.CollectionPositions, slot.Transform];
            stars.CollectedObjects = [.. stars.CollectedObjects, icon];
            stars.CollectedObjectsParticles = [.. stars.CollectedObjectsParticles, Sparkles(icon, .75f, 0)];
        }
        var container = stars.CollectableObjectContainer = canvas.Object.AddChild("Prize").Transform;
        var prize = Hang(star, container, Large);
        stars.ObjectAnimator = prize.Add<Animator>(animator => animator.Controller = PrizeMoves.Star);
        stars.ParticleGroup = Sparkles(canvas.Transform, 2.2f, 30);
        stars.ParticleGroup.Object.IsActive = false;

        var counter = scene.Add<CollectableObject>(name: "Star counter");
        (counter.collectables, counter.collectableAmount, counter.activeSceneCheckObject) = (stars, amount, isHere);
        prize.Add<MobbiTouchInput>().OnTouch += (_, _, type) =>
        {
            if (type == MobbiTouchInputType.TouchBegin) counter.ObjectTapTrigger();
        };
        return counter;

        // By its middle.
        SceneObject Hang(Toy toy, Transform on, float size)
        {
            var middle = toy.Model![DetailLevel.Far].Bounds.Centre;
            var holder = on.Object.AddChild("Holder", scale: size * Unit);
            var thing = scene.Add(toy, new(0, -middle.Y, 0), parent: holder.Transform);
            // Stars keep their size in scenes with smaller toys.
            thing.Transform.Sizing = Sizing.Grid;
            // It throws no shadow on what stands far behind it.
            thing.Require<ModelRenderer>().Role = RenderRole.Backdrop;
            return thing;
        }

        ParticleSystem Sparkles(Transform on, float radius, float rate)
        {
            var sparkles = scene.Add(ParticleEffect.Sparkles, scale: Unit, parent: on).Require<ParticleSystem>();
            (sparkles.Shape, sparkles.Rate, sparkles.SimulatesInWorld) = (EmissionShape.Sphere(radius, isHollow: true), rate, false);
            // They lie in the plane of the canvas.
            sparkles.Transform.LocalRotation = Quaternion.Identity;
            return sparkles;
        }
    }
}
