using Toybox.Toys.Effects;

namespace Mobbi.Farm;

/// <summary>Extension method that builds a barnyard animal, which the player can drag, feed and wake.</summary>
static class BarnyardAnimal
{
    /// <summary>Collision radius of a walking character, in units. Small enough for a kid to get through a crowd of animals.</summary>
    public const float WalkerRadius = .1f;

    /// <summary>Adds an animal to a barnyard scene, with its animations, sounds and dragging.</summary>
    /// <param name="peg">Initial peg of the animal.</param>
    /// <param name="pegs">All pegs onto which the animal can be dragged.</param>
    public static T AddBarnyardAnimal<T>(this SubScene scene, string species, float scale, BaseSnapPeg peg, BaseSnapPeg[] pegs) where T
        : FarmCharacter, new()
    {
        var toy = scene.Add(Toy.Animal(species), scale: scale);
        var walker = toy.Add<Walker>();
        walker.Radius = WalkerRadius;
        walker.IsEnabled = false;
        MakeDraggable(toy, pegs);

        var animal = toy.Add<T>();
        animal.snapPeg = peg;
        animal.turnStyle = new(MinAngle: 15, Delay: .04f, Hops: false);
        animal.animator = toy.Require<Animator>();
        animal.animator.Controller = BarnyardAnimators.Animal;
        animal.AnimEventHandler = toy.Add<FarmCharacterAnimEvents>(events => events.call = species);
        scene.AddAttachmentPoints(animal);
        AddHead(animal);
        return animal;
    }

    static void MakeDraggable(SceneObject toy, BaseSnapPeg[] pegs)
    {
        var draggable = toy.Add<DraggableItem>();
        draggable.draggingPlane = new(0, 0, BarnyardScene.DragPlaneZ);
        draggable.dragRotation = new(0, SubScene.FacingCamera, 0);
        draggable.snapPegs = [.. pegs];
        draggable.snapHole = toy.AddChild("Hole").Add<BaseSnapHole>();
    }

    static void AddAttachmentPoints(this SubScene scene, FarmCharacter animal)
    {
        var toy = animal.Object;
        float nose = toy.GetRestBounds().Max.Z;
        animal.ItemHoldParent = toy.AddChildAtMouth("Mouth").Transform;
        animal.attachmentBucket = toy.AddChild("Bucket attach point", new(0, .3f, nose + .1f)).Transform;
        animal.feedLocation = toy.AddChild("Feeding position", new(.8f, 0, nose + .8f)).Transform;
        animal.thoughtBubble = toy.AddChildAboveHead("Thoughts", clearance: -.2f).Transform;

        // The sleeping effect appears in front of the door, so that the player sees which animal is asleep behind it.
        var letters = scene.Add(Snoring.SleepLetters, new(0, 1, nose + 1.6f), scale: .7f, parent: toy.Transform);
        animal.sleepingEffect = letters.Require<ParticleSystem>();
    }

    static void AddHead(FarmCharacter animal)
    {
        var crumbs = animal.Object.AddChildAtMouth("Crumbs").AddCrumbs(Palette.Milk, Palette.Milk);
        animal.head = animal.Object.AddHeadController<MobbiCharacterHead>();
        animal.head.eatingParticles = crumbs;
        animal.head.lookAroundSmoothTime = .5f;
        animal.head.lookRangeMaxAngle = 30;
    }
}
