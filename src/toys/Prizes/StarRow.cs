using Mobbi;

namespace Toybox.Toys.Prizes;

/// <summary>
/// Adds the stars for a <see cref="CollectableObject"/>: a row at the upper edge of the screen, and the large star that flies there.
/// </summary>
public static class StarRow
{
    /// <summary>Size of the large star, in world units at the default distance from the camera.</summary>
    const float Large = 1.6f;

    /// <summary>Size of the stars in the row, in world units at the default distance from the camera.</summary>
    const float Small = .46f;

    /// <summary>Number of canvas units in one world unit at the default distance from the camera.</summary>
    const float Unit = 143.5f;

    /// <summary>
    /// Distance between two stars of the row, in canvas units. Rows that would be longer than <see cref="MaxRowWidth"/> have a smaller
    /// distance.
    /// </summary>
    const float StarSpacing = 150;
    const float MaxRowWidth = 1150;

    /// <summary>Adds a row of stars that the player collects over several rounds.</summary>
    /// <param name="isHere">Component that determines whether the scene is active: its <see cref="TransitionData"/> or its
    /// controller.</param>
    /// <param name="distance">Distance of the stars from the camera. All other objects in the scene must be farther away.</param>
    /// <example section="Rewards" seen="Cars/Build"/>
    public static CollectableObject AddStarRow(this Scene scene, int amount, Component isHere, float distance = 14)
    {
        var canvas = scene.Add<UiRoot>(name: "Prizes");
        canvas.ReferenceSize = new(2048, 1152);
        canvas.PlaneDistance = distance;
        canvas.Object.Add<CameraCanvas>();
        var row = canvas.Rect.AddChild("Row", new(900, 100), new(0, -34), new(.5f, 1));
        row.Object.Add<UiRow>(layout => layout.Align = Align.Centre);
        // CollectableObject requires slots that are 300 units wide.
        float scale = MathF.Min(StarSpacing, MaxRowWidth / amount) / 300;
        row.Transform.LocalScale = new(scale);

        var stars = new Collectables { CollectableObjectCanvas = canvas.Object, CollectionPositionLayoutGroup = row };
        var star = Toy.Star();
        var missing = Toy.Star(Palette.Sky.Mix(Palette.Milk, .45f), face: false).Model;
        for (int i = 0; i < amount; i++)
        {
            var slot = row.AddChild($"Slot {i + 1}", new(300, 100));
            AddCentred(new Toy { Name = "Missing star", Model = missing, Role = RenderRole.Backdrop }, slot.Transform, Small / scale);
            var icon = slot.Object.AddChild("Collected").Transform;
            AddCentred(new Toy { Name = "Collected star", Model = star.Model, CollisionShapes = [] }, icon, Small * 1.04f / scale);
            stars.CollectionPositions = [.. stars.CollectionPositions, slot.Transform];
            stars.CollectedObjects = [.. stars.CollectedObjects, icon];
            stars.CollectedObjectsParticles = [.. stars.CollectedObjectsParticles, AddSparkles(icon, .75f, 0)];
        }
        var container = canvas.Object.AddChild("Prize").Transform;
        stars.CollectableObjectContainer = container;
        var prize = AddCentred(star, container, Large);
        stars.ObjectAnimator = prize.Add<Animator>(animator => animator.Controller = PrizeControllers.Star);
        stars.ParticleGroup = AddSparkles(canvas.Transform, 2.2f, 30);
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

        // Adds a toy whose centre is at the position of its parent.
        SceneObject AddCentred(Toy toy, Transform parent, float size)
        {
            var centre = toy.Model![DetailLevel.Far].Bounds.Centre;
            var holder = parent.Object.AddChild("Holder", scale: size * Unit);
            var sceneObject = scene.Add(toy, new(0, -centre.Y, 0), parent: holder.Transform);
            // Stars keep their size in scenes with smaller toys.
            sceneObject.Transform.Sizing = Sizing.Grid;
            // The star must not cast shadows on distant objects.
            sceneObject.Require<ModelRenderer>().Role = RenderRole.Backdrop;
            return sceneObject;
        }

        ParticleSystem AddSparkles(Transform parent, float radius, float rate)
        {
            var sparkles = scene.Add(ParticleEffect.Sparkles, scale: Unit, parent: parent).Require<ParticleSystem>();
            sparkles.Shape = EmissionShape.Sphere(radius, isHollow: true);
            sparkles.Rate = rate;
            sparkles.SimulatesInWorld = false;
            // Rotate the particle system into the plane of the canvas.
            sparkles.Transform.LocalRotation = Quaternion.Identity;
            return sparkles;
        }
    }
}
