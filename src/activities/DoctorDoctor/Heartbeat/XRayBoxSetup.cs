using static Mobbi.DoctorDoctor.XRayBoxModels;
using static Toybox.AnimatorState;

namespace Mobbi.DoctorDoctor;

/// <summary>Extension method that adds the X-ray box to the heartbeat scene.</summary>
static class XRayBoxSetup
{
    static readonly AnimatorController boxController = CanvasAnimations.CreateController("X-ray box",
        While("IsShowingXray", Clip.Loop("Humming", seconds: 1, AnimateHumming)),
        Else(ObjectClips.Resting));

    /// <summary>Adds the X-ray box with its door, light and siren, and an attach point for a patient.</summary>
    public static void AddXRayBox(this DoctorSubScene scene, HeartbeatSceneController room, Vector3 position)
    {
        var root = scene.Add("X-ray box", position);
        var box = root.Add<HeartbeatXRayBox>();
        room.xRayBox = box;
        var cabinet = scene.AddModel("Cabinet", DrawCabinet, parent: root.Transform);
        box.anim = cabinet.AddCanvasAnimator(boxController);
        // Only the back and the top have colliders, so that the player can drag a patient out through the open door.
        root.WithBoxCollider(new(BoxWidth + .4f, BoxHeight, .2f), new(0, BoxHeight / 2, 1));
        root.WithBoxCollider(new(BoxWidth + .6f, 1.2f, 2.2f), new(0, BoxHeight + .4f, 0));
        box.touchInput = box.AddTapInput();
        box.Point = scene.AddAttachPoint<AttachPoint>("XRay AttachPoint", position.Add(z: .05f), isSeat: false);
        room.inFrontOfBox = scene.AddMarker("X-ray box position", position.Add(x: -.3f, z: -1.6f));
        AddDoor(scene, box, cabinet.Transform);
        AddLight(root);
        box.sirenLight = AddSiren(scene, root);
    }

    static void AnimateHumming(Pose pose, float t) => pose.Squash(Joint.Root, .012f * Curves.SineWave(t, 4));

    static void AddDoor(DoctorSubScene scene, HeartbeatXRayBox box, Transform cabinet)
    {
        box.door = scene.AddModel("Door", DrawDoor, new(BoxWidth / 2, 0, BoxFrontZ - .1f), cabinet).Transform;
        box.doorOpenRotation = new(0, -115, 0);
        box.doorRenderer = box.door.Object.AddChild("Bones", new(-BoxWidth / 2, 2.23f, 0)).Add<SpriteRenderer>();
        box.doorRenderer.Size = new(2.5f, 3.8f);
        box.childSkeleton = SkeletonArt.ChildDoorPicture;
        box.adultSkeleton = SkeletonArt.AdultDoorPicture;
    }

    // The light is behind the patient. From the front, it would make the patient's face look grey.
    static void AddLight(SceneObject box) => box.AddChild("Glow", new(0, 2.6f, .8f)).Add<Glow>(static glow =>
    {
        glow.Colour = new(0x50E0FF);
        glow.Intensity = .7f;
        glow.Radius = 3.4f;
        glow.Range = 7;
    });

    static HeartbeatXRaySiren AddSiren(DoctorSubScene scene, SceneObject box)
    {
        Colour colour = new(0xFF7A50);
        var siren = box.AddChild("Siren", new(0, BoxHeight + .5f, 0)).Add<HeartbeatXRaySiren>();
        var dome = scene.AddModel("Lit dome",
            mesh => mesh.SetPaint(colour.Unlit()).AddSphere(default, radius: .54f), parent: siren.Transform);
        siren.lightRenderer = dome.Transform;
        dome.Add<Glow>().Colour = colour;
        siren.flashParticles = scene.Add(ParticleEffect.Stars, new(0, .4f, -.5f), parent: siren.Transform).Require<ParticleSystem>();
        return siren;
    }
}
