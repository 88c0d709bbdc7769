namespace Mobbi.AnimalNurturing;

/// <summary>Controls the pet's facial expression, voice and gestures, and keeps track of its annoyance level.</summary>
public sealed class PetExpressionController : HouseComponent
{
    /// <summary>Particle system for the tears of the crying pet.</summary>
    public ParticleSystem tears = null!;

    /// <summary>Particle system for the "Z" letters that rise while the pet sleeps.</summary>
    public ParticleSystem sleepLetters = null!;

    readonly PetAnnoyance annoyance = new();
    RiggedModelRenderer body = null!;
    Animator animator = null!;
    PetSkin skin = null!;

    /// <summary>Current facial expression of the pet. Null until the player has chosen a pet.</summary>
    public Expression? Current { get; private set; }

    bool IsSitting => animator.GetBool("IsSitting");

    /// <summary>Sets up the component for the chosen pet, and shows the pet's first expression.</summary>
    public void Begin()
    {
        var pet = House.pet.petObject!;
        body = pet.Require<RiggedModelRenderer>();
        animator = pet.Require<Animator>();
        skin = new(this, body);
        AttachToHead(tears);
        AttachToHead(sleepLetters);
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
        SetPlaying(tears, expression == Expression.Crying);
        SetPlaying(sleepLetters, expression == Expression.Sleeping);
        if (expression != Expression.Nauseous) skin.SetGreen(false);
        else if (turnsGreen) skin.SetGreen(true);
        SetExpression(expression);
        Speak(expression);
        Gesture(expression);
    }

    public void Wave() => animator.SetTrigger("Wave");

    public void Sit(bool isSitting) => animator.SetBool("IsSitting", isSitting);

    /// <summary>Squashes the pet briefly, in reaction to a stroke.</summary>
    public void Squeeze()
    {
        animator.Play(IsSitting ? PetClips.SqueezedSitting : PetClips.Squeezed);
        Sound.Restart("cloth", Transform);
    }

    public void ResetAnnoyanceLevel() => annoyance.Reset();

    /// <summary>Raises the pet's annoyance level after an unwanted offer. Every third unwanted offer in a row costs a heart.</summary>
    /// <returns>The new annoyance level, from 1 to <see cref="PetAnnoyance.MaxLevel"/>.</returns>
    public int IncreaseAnnoyanceLevel()
    {
        bool isHeartLost = annoyance.Increase();
        if (isHeartLost) House.hearts.RemoveHeart();
        return annoyance.Level;
    }

    void Speak(Expression expression)
    {
        if (expression == Expression.Unimpressed) Sound.Stop(House.pet.GetSoundName(GetVoiceLine(Expression.Crying)));
        Sound.PlayIfIdle(House.pet.GetSoundName(GetVoiceLine(expression)));
    }

    /// <summary>Plays the body animation that accompanies a facial expression, if there is one.</summary>
    void Gesture(Expression expression)
    {
        animator.SetBool("IsSleeping", expression == Expression.Sleeping);
        if (PetClips.GetClip(expression, IsSitting) is { } clip) animator.Play(clip);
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
