using Mobbi;

namespace Toybox.Examples;

sealed partial class SurpriseHouse
{
    void Row()
    {
        // The canvas counts in units of its own: so many are one of the world where it hangs.
        const float Distance = 19, Unit = 105.7f;
        var canvas = game.canvas = Add<UiRoot>(name: "Prizes");
        (canvas.ReferenceSize, canvas.PlaneDistance) = (new(2048, 1152), Distance);
        var row = canvas.Rect.Add("Row", new(900, 100), new(0, -34), new(.5f, 1));
        row.Object.With<UiRow>(line => line.Align = Align.Centre);
        var collectables = new CollectableObject.Collectables
        {
            CollectableObjectCanvas = canvas.Object, CollectionPositionLayoutGroup = row,
        };
        var (star, missing) = (Toy.Star(), Toy.Star(Palette.Sky.Mix(Palette.Milk, .45f), face: false).Model);
        for (int i = 0; i < 3; i++)
        {
            var slot = row.Add($"Slot {i + 1}", new(300, 100));
            Picture(new Toy { Name = "Missing star", Model = missing, Role = Role.Backdrop }, slot.Transform, .6f);
            var icon = slot.Object.Child("Collected").Transform;
            Picture(new Toy { Name = "Collected star", Model = star.Model, Solids = [] }, icon, .62f);
            collectables.CollectionPositions = [.. collectables.CollectionPositions, slot.Transform];
            collectables.CollectedObjects = [.. collectables.CollectedObjects, icon];
            collectables.CollectedObjectsParticles = [.. collectables.CollectedObjectsParticles, Sparkles(icon, 1, 0)];
        }
        var container = collectables.CollectableObjectContainer = canvas.Object.Child("Prize").Transform;
        var prize = Picture(star, container, 3.1f);
        collectables.ObjectAnimator = prize.With<Animator>(animator => animator.Controller = PrizeMoves.Star);
        collectables.ParticleGroup = Sparkles(canvas.Transform, 3.9f, 30);
        collectables.ParticleGroup.Object.IsActive = false;
        game.prize = Add<CollectableObject>(name: "Star counter");
        (game.prize.collectables, game.prize.activeSceneCheckObject) = (collectables, Data);
        prize.With<MobbiTouchInput>().OnTouch += (_, _, type) =>
        {
            if (type == MobbiTouchInputType.TouchBegin) game.prize.ObjectTapTrigger();
        };
        game.confetti = Add(Spray.Confetti, new(0, 1, 2)).Get<ParticleSystem>();

        // Hangs a toy into the canvas by its middle.
        SceneObject Picture(Toy toy, Transform on, float size)
        {
            var middle = toy.Model![Level.Far].Bounds.Centre;
            var holder = on.Object.Child("Holder", scale: size * Unit);
            return Add(toy, new(0, -middle.Y, 0), parent: holder.Transform);
        }

        ParticleSystem Sparkles(Transform on, float radius, float rate)
        {
            var sparkles = Add(Spray.Sparkles, scale: Unit, parent: on).Get<ParticleSystem>()!;
            (sparkles.Shape, sparkles.Rate, sparkles.IsInWorld) = (ParticleShape.Ball(radius, isHollow: true), rate, false);
            // They lie in the plane of the canvas.
            sparkles.Transform.LocalRotation = Quaternion.Identity;
            return sparkles;
        }
    }
}
