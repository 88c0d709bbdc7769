using Mobbi;

namespace Toybox.Toys.Prizes;

/// <summary>
/// A row of stars at the upper edge of the picture, and the large star that fills it: what a <see cref="CollectableObject"/> needs.
/// </summary>
public static class StarRow
{
    /// <summary>
    /// How large the large one and those in the row are, in units of the world, 14 before the camera. Nearer they are smaller.
    /// ⧉2</summary>
    const float Large = 1.6f;
    const float Small = .46f;

    /// <summary>The canvas counts in units of its own: so many are one of the world there.</summary>
    const float Unit = 143.5f;

    /// <summary>From one star of the row to the next, in units of the canvas, as long as there is room for all.⧉2</summary>
    const float StarSpacing = 150;
    const float MaxRowWidth = 1150;

    /// <summary>Stars to collect over many rounds.</summary>
    /// <param name="isHere">Knows whether the child is here: the sub-scene's data, or its controller.</param>
    /// <param name="distance">How far before the camera they hang. Nothing of the game may be nearer.</param>
    /// <example when="Wins" seen="Cars/Build"/>
    public static CollectableObject AddStarRow(this Scene scene, int amount, Component isHere, float distance = 14)
    {
        var canvas = scene.Add<UiRoot>(name: "Prizes");
        canvas.ReferenceSize = new(2048, 1152);
        canvas.PlaneDistance = distance;
        canvas.Object.Add<CameraCanvas>();
        var row = canvas.Rect.Add("Row", new(900, 100), new(0, -34), new(.5f, 1));
        row.Object.Add<UiRow>(line => line.Align = Align.Centre);
        // Whoever fills it reckons with slots that are 300 wide.
        float shrunk = MathF.Min(StarSpacing, MaxRowWidth / amount) / 300;
        row.Transform.LocalScale = new(shrunk);

        var stars = new Collectables { CollectableObjectCanvas = canvas.Object, CollectionPositionLayoutGroup = row };
        var star = Toy.Star();
        var missing = Toy.Star(Palette.Sky.Mix(Palette.Milk, .45f), face: false).Model;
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
        counter.collectables = stars;
        counter.collectableAmount = amount;
        counter.activeSceneCheckObject = isHere;
        prize.Add<MobbiTouchInput>().OnTouch += (_, _, type) =>
        {
            if (type == MobbiTouchInputType.TouchBegin) counter.ObjectTapTrigger();
        };
        return counter;

        // By its middle.
        SceneObject Hang(Toy toy, Transform parent, float size)
        {
            var centre = toy.Model![DetailLevel.Far].Bounds.Centre;
            var holder = parent.Object.AddChild("Holder", scale: size * Unit);
            var sceneObject = scene.Add(toy, new(0, -centre.Y, 0), parent: holder.Transform);
            // Stars keep their size in scenes with smaller toys.
            sceneObject.Transform.Sizing = Sizing.Grid;
            // It throws no shadow on what stands far behind it.
            sceneObject.Require<ModelRenderer>().Role = RenderRole.Backdrop;
            return sceneObject;
        }

        ParticleSystem Sparkles(Transform parent, float radius, float rate)
        {
            var sparkles = scene.Add(ParticleEffect.Sparkles, scale: Unit, parent: parent).Require<ParticleSystem>();
            sparkles.Shape = EmissionShape.Sphere(radius, isHollow: true);
            sparkles.Rate = rate;
            sparkles.SimulatesInWorld = false;
            // They lie in the plane of the canvas.
            sparkles.Transform.LocalRotation = Quaternion.Identity;
            return sparkles;
        }
    }
}
