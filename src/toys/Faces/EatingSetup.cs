using Mobbi.Tottle;
using Mobbi;

namespace Toybox.Toys.Faces;

/// <summary>Extension methods that add a particle effect of crumbs flying from the mouth of an eating character.</summary>
public static class EatingSetup
{
    /// <summary>Adds a crumb particle effect for eating to a round character or an animal.</summary>
    public static EatingParticles AddCrumbs(this SceneObject toy)
    {
        var mouth = toy.AddMouth();
        var template = new SceneObject(name: "Crumb", mouth.Transform, isActive: false);
        template.Add<EatingParticle>(crumb =>
        {
            crumb.pulpRenderer = template.Add<ModelRenderer>(static renderer => renderer.Model = ParticleArt.Crumb);
            crumb.skinRenderer = template.AddChild("Skin", new(0, .2f, 0), scale: .85f)
                .Add<ModelRenderer>(static renderer => renderer.Model = ParticleArt.Crumb);
            crumb.lifeTime = 1;
        });
        return mouth.Add<EatingParticles>(crumbs =>
        {
            crumbs.eatingParticlePrefab = template;
            crumbs.poolSize = 10;
            crumbs.scaleMultiplier = .45f * toy.Scene.ToyScale;
        });
    }

    /// <summary>Adds a crumb particle effect for eating to a figure.</summary>
    internal static FoodParticles AddFigureCrumbs(this SceneObject toy)
    {
        var mouth = toy.AddMouth();
        mouth.Add<ParticleSystem>(static crumbs =>
        {
            crumbs.Model = ParticleArt.Crumb;
            crumbs.Loops = false;
            crumbs.PlaysOnStart = false;
            crumbs.Rate = 0;
            crumbs.Duration = .2f;
            crumbs.Bursts.Add(new(0, 7));
            crumbs.Shape = EmissionShape.Cone(angle: 45, radius: .1f);
            crumbs.Speed = (.8f, 1.6f);
            crumbs.Size = (.14f, .28f);
            crumbs.Lifetime = (.5f, .8f);
            crumbs.Gravity = 9;
            crumbs.RotationSpeed = (-300, 300);
            crumbs.SizeOverLife = KeyframeCurve.Linear((0, 1), (.7f, 1), (1, 0));
        });
        return mouth.Add<FoodParticles>();
    }

    /// <summary>Adds an empty object at a character's mouth that moves with the head.</summary>
    static SceneObject AddMouth(this SceneObject toy)
    {
        var body = toy.Require<RiggedModelRenderer>();
        var mouth = new SceneObject(name: "Mouth", body[Joint.Head]);
        mouth.Add<MouthAnchor>().body = body;
        return mouth;
    }

    /// <summary>Returns the position of the mouth, relative to the head joint.</summary>
    internal static Vector3 GetMouthPosition(RiggedModel model)
    {
        var bone = model.FindBone(Joint.Head);
        var bounds = model.Parts.First(part => part.Joint == Joint.Head).Model[DetailLevel.Far].Bounds;
        return new Vector3(0, float.Lerp(bounds.Min.Y, bounds.Max.Y, .25f), bounds.Max.Z) * bone.Scale * model.UnitSize;
    }
}
