using Mobbi.AttachPoints;
using Toybox.Toys.Household;

namespace Mobbi.FestiveFun;

/// <summary>Extension method that adds the grandmother in her armchair, and the prefabs of the kids.</summary>
static class RoomFamilySetup
{
    /// <summary>Adds the grandmother, and the prefabs of the kids who demonstrate building.</summary>
    public static void AddFamily(this RoomScene scene, SceneController_DECK controller)
    {
        controller.granny = AddGranny(scene);
        controller.childRespawn = scene.AddMarker("Child respawn point", new(-3.85f, 0, RoomScene.KidsZ));
        Appearance[] children = [Characters.Zuri, Characters.Leo, Characters.Mei, Characters.Tom];
        controller.children = [.. children.Select(appearance => AddChild(scene, appearance, controller.childRespawn.Position))];
    }

    static Tottle_FE AddGranny(RoomScene scene)
    {
        Vector3 armchairPosition = new(5, 0, 2.3f);
        const float ArmchairYaw = 22;
        const float GrannyYaw = SubScene.FacingCamera + ArmchairYaw;
        scene.Add(Toy.Armchair(Festive.Ribbon, Festive.Gold), armchairPosition, ArmchairYaw, scale: 1.55f).DisableColliders();
        var granny = scene.AddFigure<Tottle_FE>(Characters.Grandmother, armchairPosition, GrannyYaw, scale: 1.75f);
        granny.IsDraggable = false;
        granny.Add<TottleBrick>(static tottleBrick => tottleBrick.amazedSound = "");
        scene.AddAttachPoint<AttachPoint>("Armchair", armchairPosition + new Vector3(-.1f, .72f, -.15f), GrannyYaw).attachedItem = granny;
        return granny;
    }

    // Adds the inactive prefab of a child who demonstrates how to build.
    static Tottle_FE AddChild(RoomScene scene, Appearance appearance, Vector3 position)
    {
        var child = scene.AddFigure<Tottle_FE>(appearance, position, scale: 1.95f);
        // The brick is held far in front of the child, because it is as large as the child.
        child.Add<TottleBrick>().holdingBrick = scene.AddMarker("Brick hold point", new(0, .75f, 1.15f), yaw: 0, child.Transform);
        SubScene.MakeTemplate(child.Object);
        return child;
    }
}
