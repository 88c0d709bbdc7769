using static Mobbi.PlayHouse.HouseSounds;
using static Toybox.AnimatorState;

namespace Mobbi.PlayHouse;

/// <summary>Prefab of the balloons that the drawer spawns.</summary>
static class BalloonPrefab
{
    static readonly Clip swaying =
        Clip.Loop("Swaying", seconds: 4, static (pose, t) => pose.Rotate(Joint.Root, z: 5 * Curves.SineWave(t, .25f)));

    static readonly AnimatorController controller = new AnimatorController("Balloon", new AnimatorLayer("All")).With("Balloon",
        WhenTriggered("Wobble", ObjectClips.Wobble) with { BlendSeconds = .05f },
        WhenTriggered("Deflate", ObjectClips.Shake.Looped()),
        Else(swaying));

    /// <summary>Adds the balloon prefab to the playroom as an inactive object.</summary>
    /// <param name="maxHeight">Maximum height to which the player can drag a balloon, in units.</param>
    public static Balloon AddTo(HouseRoom scene, PlayroomController room, float maxHeight)
    {
        var sceneObject = scene.Add("Balloon");
        sceneObject.IsActive = false;
        sceneObject.Layer = Balloon.Layer;
        sceneObject.Add<SphereCollider>(static collider =>
        {
            collider.Radius = .43f;
            collider.Bounciness = .4f;
        });
        var skin = sceneObject.AddChild("Skin").WithModel(PlayroomModels.Balloon);
        var balloon = sceneObject.Add<Balloon>();
        balloon.room = room;
        balloon.balloonMesh = skin.Require<ModelRenderer>();
        balloon.animator = skin.AddAnimator(controller);
        balloon.rigidbody = AddFloatingBody(sceneObject);
        balloon.deflateBubbles = ParticleEffect.Bubbles.Instantiate(sceneObject.Transform, new(0, -.6f, 0)).Require<ParticleSystem>();
        balloon.deflateBubbles.PlaysOnStart = false;
        balloon.deflateBubbles.Rate = 30;
        balloon.explosionParticles = ParticleEffect.Stars.Instantiate(sceneObject.Transform).Require<ParticleSystem>();
        balloon.aSource = sceneObject.Add<SoundSource>();
        balloon.inflateClip = GetClip("inflate");
        balloon.deflateClip = GetClip("deflate");
        balloon.popClip = GetClip("bang");
        balloon.squeakClip = GetClip("squeak");
        balloon.dragLockY = new(1, maxHeight);
        return balloon;
    }

    /// <summary>Adds a physics body without gravity that only moves parallel to the back wall.</summary>
    static PhysicsBody AddFloatingBody(SceneObject sceneObject) => sceneObject.Add<PhysicsBody>(static body =>
    {
        body.UsesGravity = false;
        body.IsDynamic = false;
        body.Mass = 1;
        body.Drag = .6f;
        body.FrozenAxes = Axes.MoveZ | Axes.Rotate;
    });
}
