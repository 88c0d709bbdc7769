using Toybox.Toys.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>Adds the deer that visits the camp, and its paths.</summary>
static class CampDeer
{
    /// <summary>Adds the deer, which visits the camp at random intervals, and its paths.</summary>
    public static void AddVisitingDeer(this Scene scene)
    {
        var toy = scene.Add(Toy.Animal("deer"), new(14, 0, 8), scale: 1.25f);
        var deer = scene.Add<BackgroundAnimal>(name: "Deer route");
        deer.animal = toy.Transform;
        deer.animator = toy.Require<Animator>();
        deer.animator.Controller = CamperAnimators.Woodland;
        deer.walkMaxSpeed = 1.4f;
        deer.enterPositions = scene.AddPath((14, 8), (5, 8));
        deer.exitPositions = scene.AddPath((5, 8), (1.5f, 10.6f), (-16, 10.8f));
        toy.AddTapResponse(sound: "vo_deer", movement: "TapReact").Tapped += deer.TapReaction;
        var visitController = deer.Object.Add<DeerVisitController>();
        visitController.deer = deer;
        visitController.heart = RisingHeart.AddTo(deer.Transform, new(4.3f, 1.2f, 7.4f));
    }

    static Transform[] AddPath(this Scene scene, params (float X, float Z)[] waypoints) =>
        [.. waypoints.Select(waypoint => scene.Add("Point", new(waypoint.X, 0, waypoint.Z)).Transform)];
}
