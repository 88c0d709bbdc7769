namespace Mobbi.AnimalNurturing;

/// <summary>Fur-coloured parts of a pet's head, which turn green when the pet feels sick.</summary>
sealed class PetSkin
{
    /// <summary>Time the skin takes to fade to green or back, in seconds.</summary>
    const float fadeDuration = 2;

    static readonly Colour targetColor = new(0xA1C510);

    readonly Component owner;
    readonly RiggedModelRenderer body;

    /// <summary>Indices of the fur-coloured parts in the pet's model.</summary>
    readonly List<int> partIndices = [];

    readonly Colour originalColour;
    Coroutine? fade;
    bool isGreen;

    /// <param name="owner">Component that runs the coroutine for the colour fade.</param>
    public PetSkin(Component owner, RiggedModelRenderer body)
    {
        this.owner = owner;
        this.body = body;
        var parts = body.RiggedModel.Parts;
        originalColour = body.Colours[parts.FindIndex(static part => part.Joint == Joint.Head)];
        for (int i = 0; i < body.Colours.Length; i++)
        {
            bool isOnHead = parts[i].Joint is Joint.Head or Joint.EarLeft or Joint.EarRight;
            if (isOnHead && body.Colours[i] == originalColour) partIndices.Add(i);
        }
    }

    Colour Colour
    {
        get => body.Colours[partIndices[0]];
        set
        {
            foreach (int i in partIndices) body.Colours[i] = value;
        }
    }

    /// <summary>Fades the skin to green, or back to its original colour.</summary>
    public void SetGreen(bool value)
    {
        if (value == isGreen) return;
        isGreen = value;
        // A previous fade may not have finished.
        var start = Colour;
        var end = value ? targetColor : originalColour;
        owner.Over(ref fade, fadeDuration, progress => Colour = start.Mix(end, progress));
    }
}
