namespace Mobbi.AnimalNurturing;

/// <summary>The pet's face, voice and body language, and how annoyed it is.</summary>
public sealed class PetExpressionController : HouseComponent
{
    const float fadeDuration = 2;
    const int MaxAnnoyance = 3;
    const int removeHeartAfter = 3;

    static readonly Colour targetColor = new(0xA1C510);

    public ParticleSystem cryVfx = null!;
    public ParticleSystem zzzVfx = null!;

    readonly List<int> skin = [];
    RiggedModelRenderer body = null!;
    Animator animator = null!;
    Colour originalColour;
    Colour colour;
    Coroutine? fade;
    bool isGreen;
    int annoyanceLevel;
    int heartRemovalCounter;

    public Expression? Current { get; private set; }

    /// <summary>Takes the face of the pet that has been chosen.</summary>
    public void Begin()
    {
        var pet = House.pet.petObject!;
        (body, animator) = (pet.Require<RiggedModelRenderer>(), pet.Require<Animator>());
        colour = body.Colours[body.RiggedModel.Parts.FindIndex(static part => part.Joint == Joint.Head)];
        originalColour = colour;
        for (int i = 0; i < body.Colours.Length; i++)
            if (body.RiggedModel.Parts[i].Joint is Joint.Head or Joint.EarLeft or Joint.EarRight
                && body.Colours[i] == originalColour) skin.Add(i);
        foreach (var effect in (ReadOnlySpan<ParticleSystem>)[cryVfx, zzzVfx])
        {
            var position = effect.Transform.LocalPosition;
            effect.Transform.Parent = pet.Require(Joint.Head);
            effect.Transform.LocalPosition = position;
        }
        SetFace(Expression.Unimpressed);
    }

    /// <param name="turnsGreen">It feels as sick as it looks.</param>
    public void Show(Expression face, bool turnsGreen = false)
    {
        SetPlaying(cryVfx, face == Expression.Crying);
        SetPlaying(zzzVfx, face == Expression.Sleeping);
        if (face != Expression.Nauseous) FadeSkin(green: false);
        else if (turnsGreen) FadeSkin(green: true);
        SetFace(face);
        if (face == Expression.Unimpressed) Sound.Stop(House.pet.SoundFor("crying"));
        Sound.PlayIfIdle(House.pet.SoundFor(face switch
        {
            Expression.Happy => "happy",
            Expression.Grumpy => "unhappy",
            Expression.Unimpressed => "passive",
            Expression.Crying => "crying",
            Expression.Nauseous => "naseous",
            Expression.Uncomfortable => "oops",
            _ => "snoring",
        }));
        animator.SetBool("IsSleeping", face == Expression.Sleeping);
        if (PetClips.ClipFor(face) is { } clip) animator.Play(clip);
    }

    public void Wave() => animator.SetTrigger("Wave");

    public void Sit(bool on) => animator.SetBool("IsSitting", on);

    /// <summary>It gives way a little under a hand.</summary>
    public void Squeeze()
    {
        animator.Play(PetClips.Squeezed);
        Sound.Restart("cloth", Transform);
    }

    public void ResetAnnoyanceLevel() => annoyanceLevel = heartRemovalCounter = 0;

    /// <summary>It has been given something that it did not want; each third time in a row costs a heart.</summary>
    /// <returns>From 1 to 3.</returns>
    public int IncreaseAnnoyanceLevel()
    {
        annoyanceLevel = Math.Min(annoyanceLevel + 1, MaxAnnoyance);
        if (++heartRemovalCounter >= removeHeartAfter)
        {
            heartRemovalCounter = 0;
            House.hearts.RemoveHeart();
        }
        return annoyanceLevel;
    }

    void SetFace(Expression face)
    {
        Current = face;
        body.FaceOverride = (int)face;
    }

    // From the colour that it has just now: the newest fade wins, and its own colour is never lost.
    void FadeSkin(bool green)
    {
        if (green == isGreen) return;
        isGreen = green;
        var from = colour;
        var to = green ? targetColor : originalColour;
        Over(ref fade, fadeDuration, progress =>
        {
            colour = from.Mix(to, progress);
            foreach (int part in skin) body.Colours[part] = colour;
        });
    }

    static void SetPlaying(ParticleSystem effect, bool on)
    {
        if (on) effect.Play();
        else effect.Stop();
    }
}
