using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of a character's head, which turns to look at objects.</summary>
public abstract class HeadFixture
{
    protected readonly SceneObject body;
    protected readonly Transform headBone;

    protected HeadFixture()
    {
        World.Start();
        body = new(name: "Body");
        headBone = body.AddChild("Neck", new(0, 1, 0)).Transform;
    }

    protected MobbiCharacterHead AddHead(params Transform[] bones) => AddHead<MobbiCharacterHead>(bones);

    protected T AddHead<T>(params Transform[] bones) where T : AbstractCharacterHead, new() =>
        body.Add<T>(head => head.neckSegments = bones.Length > 0 ? bones : [headBone]);

    protected static Transform AddTarget(float x, float y, float z) =>
        new SceneObject(name: "Thing") { Transform = { Position = new(x, y, z) } }.Transform;
}
