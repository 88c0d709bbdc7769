using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Toys.Faces;

/// <summary>Extension methods that add head and face controllers to rigged toys.</summary>
public static class HeadSetup
{
    /// <summary>
    /// Returns a pivot for rotating a character's head on top of its animation. See <see cref="JointOverrides.GetOrAddJointHandle"/>.
    /// </summary>
    public static Transform GetOrAddHeadPivot(this SceneObject toy) => toy.GetOrAddJointHandle(Joint.Head);

    /// <summary>Adds a head controller, which makes the character look around. The heads of figures can also eat.</summary>
    public static T AddHeadController<T>(this SceneObject toy, Action<T>? configure = null) where T : AbstractCharacterHead, new()
    {
        var neck = toy.GetOrAddHeadPivot();
        var crumbs = typeof(T).IsAssignableTo(typeof(TottleHead)) ? toy.AddFigureCrumbs() : null;
        return toy.Add<T>(head =>
        {
            head.neckSegments = [neck];
            // Figures are small and seen from above, so looking at the ground would hide their faces.
            head.lookRangeMin = head.lookRangeMin with { Y = neck.Position.Y - toy.Transform.Position.Y };
            head.lookRangeMax = head.lookRangeMax with { Y = 5 };
            if (head is TottleHead eater) eater.foodParticles = crumbs;
            configure?.Invoke(head);
        });
    }

    /// <summary>Adds a face controller, which makes a printed face blink and show expressions.</summary>
    public static T AddFaceController<T>(this SceneObject toy, Action<T>? configure = null) where T : AbstractHumanFace, new()
    {
        var printedFace = FaceParts.Prepare(toy);
        return toy.Add<T>(face =>
        {
            printedFace.ApplyTo(face);
            face.DefaultExpression = printedFace.ExpressionMarker.LocalPosition;
            configure?.Invoke(face);
        });
    }

    /// <summary>
    /// Turns a model into an animal or round character that looks around, shows expressions, makes sounds, can be dragged and can stand on
    /// pegs.
    /// </summary>
    public static T AddCharacter<T>(this SceneObject toy, Action<T>? configure = null) where T : Animal, new()
    {
        var neck = toy.GetOrAddHeadPivot();
        var hole = toy.AddChild("Hole").Add<BaseSnapHole>();
        var soundSource = toy.GetOrAdd<SoundSource>();
        bool isPerson = typeof(T).IsAssignableTo(typeof(Human));
        FaceParts? face = isPerson && HasPrintedFace(toy) ? FaceParts.Prepare(toy) : null;
        return toy.Add<T>(character =>
        {
            character.neckSegments = [neck];
            character.headTransform = neck;
            character.SnapHole = hole;
            character.aSource = soundSource;
            SetSounds(character);
            if (character is Human person) SetUpHuman(person, face);
            configure?.Invoke(character);
        });
    }

    static void SetSounds(Animal character)
    {
        character.brickClickAudio = Sound.GetClip("brick_click");
        character.brickUnclickAudio = Sound.GetClip("brick_unclick");
        character.landAudio = Sound.GetClip("toy_land");
        character.footStepAudioClips = [Sound.GetClip("footstep_01"), Sound.GetClip("footstep_02")];
    }

    static bool HasPrintedFace(SceneObject toy) => toy.Require<RiggedModelRenderer>().RiggedModel.PrintedFace is not null;

    /// <summary>Sets up a person's printed face and voice.</summary>
    /// <param name="face">Printed face, or null if the face is modelled.</param>
    static void SetUpHuman(Human person, FaceParts? face)
    {
        face?.ApplyTo(person);
        if (person.Object.Get<ProceduralAnimation>()?.Voice is { } voice) person.hiClip = Sound.GetClip(voice.GetSoundName("hello"));
        person.buttDropClip = Sound.GetClip("vo_character_oof");
    }
}
