namespace Mobbi.AnimalNurturing;

/// <summary>Fur-coloured parts of a pet's head, whose colour can be changed together.</summary>
sealed class PetSkin
{
    readonly RiggedModelRenderer body;

    /// <summary>Indices of the fur-coloured parts in the model of the pet.</summary>
    readonly List<int> partIndices = [];

    public PetSkin(RiggedModelRenderer body)
    {
        this.body = body;
        var parts = body.RiggedModel.Parts;
        OriginalColour = body.Colours[parts.FindIndex(static part => part.Joint == Joint.Head)];
        for (int i = 0; i < body.Colours.Length; i++)
        {
            bool isOnHead = parts[i].Joint is Joint.Head or Joint.EarLeft or Joint.EarRight;
            if (isOnHead && body.Colours[i] == OriginalColour) partIndices.Add(i);
        }
    }

    public Colour OriginalColour { get; }

    public Colour Colour
    {
        get => body.Colours[partIndices[0]];
        set
        {
            foreach (int i in partIndices) body.Colours[i] = value;
        }
    }
}
