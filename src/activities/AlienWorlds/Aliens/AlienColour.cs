namespace Mobbi.SpaceShuttle;

/// <summary>Skin colour of an alien: one of five normal colours, or red for a while.</summary>
sealed class AlienColour(Mole mole)
{
    static readonly Colour[] hexColors = [new(0x68C3E2), new(0xA1C510), new(0x9A76AE), new(0xFD8ECF), new(0xFFE622)];
    static readonly Colour red = new(0xFF2A1E);

    Colour current;

    /// <summary>Index of the alien's normal colour, which also determines its voice.</summary>
    public int Index { get; private set; }

    public bool IsRed => current == red;

    /// <summary>Sets the alien's initial colour.</summary>
    /// <param name="craterIndex">Index of the alien's crater. It determines the colour, so that neighbours differ.</param>
    public void Initialize(int craterIndex)
    {
        Index = craterIndex % hexColors.Length;
        // Parts that have the colour of the body change their colour together with it.
        current = mole.alien.Colours[0];
        Show(hexColors[Index]);
    }

    public void ChangeToNext()
    {
        Index = (Index + 1) % hexColors.Length;
        Show(hexColors[Index]);
    }

    public void ChangeToRed() => Show(red);

    void Show(Colour colour)
    {
        foreach (ref var part in mole.alien.Colours)
        {
            if (part == current) part = colour;
        }
        current = colour;
    }
}
