namespace Mobbi.FireRescue;

/// <summary>Winning target of the hose puzzle: a flag on a balcony. Changes colour with each level.</summary>
sealed class WhoseHoseFlag : WhoseHoseSpinnyTarget
{
    static readonly RgbaColour yellow = new Colour(255, 235, 4);

    public RgbaColour flagColor1 = yellow;
    public RgbaColour flagColor2 = yellow;
    public RgbaColour flagColor3 = yellow;
    public KiroPlasticMaterial flagMat = null!;

    RgbaColour[] allFlagColors = [];
    int colorIndex;

    public override void Init()
    {
        base.Init();
        flagMat.Color = allFlagColors[colorIndex];
        colorIndex = (colorIndex + 1) % allFlagColors.Length;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        allFlagColors = [flagColor1, flagColor2, flagColor3];
        allFlagColors.Shuffle();
    }
}
