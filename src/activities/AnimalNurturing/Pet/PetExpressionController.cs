namespace Mobbi.AnimalNurturing;

/// <summary>
/// Component that controls the facial expression, the voice and the gestures of the pet, and keeps track of how annoyed the pet is.
/// </summary>
public sealed class PetExpressionController : HouseComponent
{
    /// <summary>Highest annoyance level of the pet. At this level, the pet cries.</summary>
    internal const int MaxAnnoyance = 3;

    /// <summary>Number of unwanted offers in a row after which the pet loses a heart.</summary>
    const int OffersPerLostHeart = 3;

    /// <summary>Particle system for the tears while the pet cries.</summary>
    public ParticleSystem cryVfx = null!;

    /// <summary>Particle system for the letters "Z" that rise while the pet sleeps.</summary>
    public ParticleSystem zzzVfx = null!;

    RiggedModelRenderer body = null!;
    Animator animator = null!;
    PetSkin skin = null!;
    int annoyanceLevel;
    int unwantedOfferCount;

    /// <summary>Current facial expression of the pet. Null until the player has chosen a pet.</summary>
    public Expression? Current { get; private set; }

    /// <summary>Initialises the component for the chosen pet, and shows the pet's first expression.</summary>
    public void Begin()
    {
        var pet = House.pet.petObject!;
        body = pet.Require<RiggedModelRenderer>();
        animator = pet.Require<Animator>();
        skin = new(this, body);
        AttachToHead(cryVfx);
        AttachToHead(zzzVfx);
        SetExpression(Expression.Unimpressed);

        void AttachToHead(ParticleSystem effect)
        {
            var position = effect.Transform.LocalPosition;
            effect.Transform.Parent = pet.Require(Joint.Head);
            effect.Transform.LocalPosition = position;
        }
    }

    /// <summary>Shows a facial expression of the pet, with the matching sound and gesture.</summary>
    /// <param name="turnsGreen">Whether the pet's skin turns green. Only applies to <see cref="Expression.Nauseous"/>.</param>
    public void Show(Expression expression, bool turnsGreen = false)
    {
        SetPlaying(cryVfx, expression == Expression.Crying);
        SetPlaying(zzzVfx, expression == Expression.Sleeping);
        if (expression != Expression.Nauseous) skin.SetGreen(false);
        else if (turnsGreen) skin.SetGreen(true);
        SetExpression(expression);
        Speak(expression);
        Gesture(expression);
    }

    public void Wave() => animator.SetTrigger("Wave");

    public void Sit(bool isSitting) => animator.SetBool("IsSitting", isSitting);

    /// <summary>Squashes the pet slightly, as a reaction to a stroke.</summary>
    public void Squeeze()
    {
        animator.Play(PetClips.Squeezed);
        Sound.Restart("cloth", Transform);
    }

    public void ResetAnnoyanceLevel()
    {
        unwantedOfferCount = 0;
        annoyanceLevel = 0;
    }

    /// <summary>
    /// Increases the annoyance level of the pet. Called when the player has offered it something unwanted. Every third unwanted offer in a
    /// row costs a heart.
    /// </summary>
    /// <returns>The new annoyance level, from 1 to <see cref="MaxAnnoyance"/>.</returns>
    public int IncreaseAnnoyanceLevel()
    {
        annoyanceLevel = Math.Min(annoyanceLevel + 1, MaxAnnoyance);
        CountUnwantedOffer();
        return annoyanceLevel;
    }

    /// <summary>Counts an unwanted offer, and removes a heart if it is the third in a row.</summary>
    void CountUnwantedOffer()
    {
        unwantedOfferCount++;
        if (unwantedOfferCount < OffersPerLostHeart) return;
        unwantedOfferCount = 0;
        House.hearts.RemoveHeart();
    }

    void Speak(Expression expression)
    {
        if (expression == Expression.Unimpressed) Sound.Stop(House.pet.GetSoundName(GetVoiceLine(Expression.Crying)));
        Sound.PlayIfIdle(House.pet.GetSoundName(GetVoiceLine(expression)));
    }

    /// <summary>Plays the pet's gesture for a facial expression, if there is one.</summary>
    void Gesture(Expression expression)
    {
        animator.SetBool("IsSleeping", expression == Expression.Sleeping);
        if (PetClips.GetClip(expression) is { } clip) animator.Play(clip);
    }

    static string GetVoiceLine(Expression expression) => expression switch
    {
        Expression.Happy => "happy",
        Expression.Grumpy => "unhappy",
        Expression.Unimpressed => "passive",
        Expression.Crying => "crying",
        Expression.Nauseous => "naseous",
        Expression.Uncomfortable => "oops",
        Expression.Sleeping => "snoring",
        _ => throw new ArgumentOutOfRangeException(nameof(expression)),
    };

    void SetExpression(Expression expression)
    {
        Current = expression;
        body.FaceOverride = (int)expression;
    }

    static void SetPlaying(ParticleSystem effect, bool isPlaying)
    {
        if (isPlaying) effect.Play();
        else effect.Stop();
    }
}
