using Mobbi.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>Extension methods that add the family members to the canoe trip and the pool.</summary>
static class RiverFigures
{
    /// <summary>Adds a family member that the player can drag onto pegs or drop into the water.</summary>
    /// <param name="start">Initial peg of the character.</param>
    /// <param name="pegs">All pegs onto which the character can be dragged.</param>
    public static T AddSwimmer<T>(this Scene scene, Appearance appearance, AnimatorController controller, BaseSnapPeg start,
        IEnumerable<BaseSnapPeg> pegs, SplashController splashes) where T : RiverSwimmer, new()
    {
        var person = scene.AddCamper(appearance, controller, start.Transform.Position, start.Transform.EulerAngles.Y);
        person.AddCharacterHead();
        person.AddFaceController<MobbiHumanFace>();
        person.Add<PhysicsBody>().IsDynamic = false;
        EnlargeTouchArea(person.Require<CapsuleCollider>());
        var item = MakeDraggable(person, pegs);

        var swimmer = person.Add<T>();
        swimmer.SnapHole = item.snapHole;
        swimmer.startPeg = start;
        SetUpWater(swimmer, splashes, scene.AddRipples());
        return swimmer;
    }

    static DraggableItem MakeDraggable(SceneObject person, IEnumerable<BaseSnapPeg> pegs)
    {
        var item = person.Add<DraggableItem>();
        item.snapHole = person.AddChild("Hole").Add<BaseSnapHole>();
        item.snapPegs = [.. pegs];
        item.dragRotation = new(0, 180, 0);
        return item;
    }

    static void SetUpWater(RiverSwimmer swimmer, SplashController splashes, WaterCircleRipple ripples)
    {
        swimmer.splashController = splashes;
        swimmer.dropWaterLevel = -.85f;
        swimmer.idleWaterLevel = -.4f;
        swimmer.waterCircleRipple = ripples;
    }

    static void EnlargeTouchArea(CapsuleCollider capsule)
    {
        capsule.IsTrigger = true;
        capsule.Radius = .9f;
        // The centre of a sitting figure is only half as high, but the capsule still has to cover the head.
        capsule.Height *= 1.35f;
    }

    static WaterCircleRipple AddRipples(this Scene scene)
    {
        var sceneObject = scene.Add("Ripples");
        sceneObject.IsActive = false;
        var waterRipple = sceneObject.Add<WaterCircleRipple>();
        waterRipple.ripples = [.. Enumerable.Range(0, 3).Select(_ => sceneObject.AddRipple(default, new(2.4f)))];
        return waterRipple;
    }
}
