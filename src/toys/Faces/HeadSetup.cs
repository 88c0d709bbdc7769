using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Toys.Faces;

/// <summary>
/// Connects jointed toys with the heads and faces that play code speaks to. They then look around and make faces by its rules.
/// </summary>
public static class HeadSetup
{
    /// <summary>Turns the head while its own animations go on: they nod, it looks.</summary>
    public static Transform HeadPivot(this SceneObject toy) => toy.OverrideJoint(Joint.Head);

    /// <summary>A head that looks around, and eats if it belongs to a small figure.</summary>
    public static T WithHead<T>(this SceneObject toy, Action<T>? set = null) where T : AbstractCharacterHead, new()
    {
        var neck = toy.HeadPivot();
        var crumbs = typeof(T).IsAssignableTo(typeof(TottleHead)) ? toy.AddMouth().Add<FoodParticles>() : null;
        return toy.Add<T>(head =>
        {
            head.neckSegments = [neck];
            // They are small and seen from above: whoever looks at the ground hides the face.
            (head.lookRangeMin, head.lookRangeMax) = (head.lookRangeMin with { Y = neck.Position.Y - toy.Transform.Position.Y },
                head.lookRangeMax with { Y = 5 });
            if (head is TottleHead eater) eater.foodParticles = crumbs;
            set?.Invoke(head);
        });
    }

    /// <summary>A printed face that blinks and shows expressions. At rest it is the toy's own.</summary>
    public static T WithFace<T>(this SceneObject toy, Action<T>? set = null) where T : AbstractHumanFace, new()
    {
        var (renderer, mark, open, shut) = toy.GetPrintedFace();
        return toy.Add<T>(face =>
        {
            face.faceRenderer = renderer;
            face.faceExpressionTracker = mark;
            face.eyesOpenTexture = open;
            face.eyesClosedTexture = shut;
            face.DefaultExpression = mark.LocalPosition;
            set?.Invoke(face);
        });
    }

    /// <summary>
    /// An animal or a person of the older kind, with head, face and sounds. They look around, blink and make faces by their own rules, and
    /// can be carried about. Pegs fit under their feet.
    /// </summary>
    public static T WithCharacter<T>(this SceneObject toy, Action<T>? set = null) where T : Animal, new()
    {
        var neck = toy.HeadPivot();
        var hole = toy.AddChild("Hole").Add<BaseSnapHole>();
        var mouth = toy.GetOrAdd<SoundSource>();
        bool isPrinted = typeof(T).IsAssignableTo(typeof(Human)) && toy.Require<RiggedModelRenderer>().RiggedModel.PrintedFace is not null;
        var face = isPrinted ? toy.GetPrintedFace() : default;
        return toy.Add<T>(one =>
        {
            one.neckSegments = [neck];
            one.headTransform = neck;
            one.SnapHole = hole;
            one.aSource = mouth;
            (one.brickClickAudio, one.brickUnclickAudio) = (Sound.Clip("brick_click"), Sound.Clip("brick_unclick"));
            (one.landAudio, one.footStepAudioClips) = (Sound.Clip("toy_land"), [Sound.Clip("footstep_01"), Sound.Clip("footstep_02")]);
            if (one is Human person && isPrinted)
                (person.faceRenderer, person.faceExpressionTracker, person.eyesOpenTexture, person.eyesClosedTexture) = face;
            if (one is Human speaker)
            {
                if (toy.Get<ProceduralAnimation>()?.Voice is { } voice) speaker.hiClip = Sound.Clip(voice.SoundFor("hello"));
                speaker.buttDropClip = Sound.Clip("vo_character_oof");
            }
            set?.Invoke(one);
        });
    }

    /// <summary>The bits that fly from the mouth of an older person or animal that eats. They are as large as the toy.</summary>
    public static EatingParticles WithCrumbs(this SceneObject toy)
    {
        var body = toy.Require<RiggedModelRenderer>();
        var mouth = new SceneObject("Mouth", body[Joint.Head]);
        mouth.Add<MouthAnchor>().body = body;
        var bit = new SceneObject("Crumb", mouth.Transform, isActive: false);
        bit.Add<EatingParticle>(crumb =>
        {
            crumb.pulpRenderer = bit.Add<ModelRenderer>(static renderer => renderer.Model = ParticleArt.Crumb);
            crumb.skinRenderer = bit.AddChild("Skin", new(0, .2f, 0), scale: .85f)
                .Add<ModelRenderer>(static renderer => renderer.Model = ParticleArt.Crumb);
            crumb.lifeTime = 1;
        });
        return mouth.Add<EatingParticles>(crumbs =>
        {
            crumbs.eatingParticlePrefab = bit;
            crumbs.poolSize = 10;
            crumbs.scaleMultiplier = .45f * toy.Scene.ToySize;
        });
    }

    /// <summary>What a face needs: who shows it, the mark whose place says which one, and the faces with open and shut eyes.</summary>
    public static (Renderer Renderer, Transform Mark, Texture Open, Texture Shut) GetPrintedFace(this SceneObject toy)
    {
        var body = toy.Require<RiggedModelRenderer>();
        var mark = toy.GetOrAdd<AnimatedFace>().Mark;
        // A cell is a quarter of the sheet wide; its faces stand in the upper half of as much of its height.
        var painted = body.Material.Properties;
        painted.Set(Surface.DecalScale, new Vector2(.25f));
        painted.Set(Surface.DecalOffset, new Vector2(-100, 100) * new Vector2(mark.LocalPosition.X, mark.LocalPosition.Y));
        return (body, mark, body.RiggedModel.PrintedFace!.Open.Texture, body.RiggedModel.PrintedFace.Shut.Texture);
    }

    /// <summary>The place of the mouth, from the joint of the head.</summary>
    internal static Vector3 MouthPosition(RiggedModel model)
    {
        var bone = model.Find(Joint.Head);
        var bounds = model.Parts.First(part => part.Joint == Joint.Head).Model[DetailLevel.Far].Bounds;
        return new Vector3(0, float.Lerp(bounds.Min.Y, bounds.Max.Y, .25f), bounds.Max.Z) * bone.Scale * model.UnitSize;
    }

    /// <summary>Where crumbs fly from.</summary>
    static SceneObject AddMouth(this SceneObject toy)
    {
        var body = toy.Require<RiggedModelRenderer>();
        var mouth = new SceneObject("Mouth", body[Joint.Head]);
        mouth.Add<MouthAnchor>().body = body;
        mouth.Add<ParticleSystem>(static crumbs =>
        {
            crumbs.Model = ParticleArt.Crumb;
            crumbs.Loops = false;
            crumbs.PlaysOnStart = false;
            crumbs.Rate = 0;
            crumbs.Duration = .2f;
            crumbs.Bursts.Add(new(0, 7));
            crumbs.Shape = EmissionShape.Cone(45, .1f);
            crumbs.Speed = (.8f, 1.6f);
            crumbs.Size = (.14f, .28f);
            crumbs.Lifetime = (.5f, .8f);
            (crumbs.Gravity, crumbs.Spin, crumbs.SizeOverLife) = (9, (-300, 300), KeyCurve.Linear((0, 1), (.7f, 1), (1, 0)));
        });
        return mouth;
    }
}
