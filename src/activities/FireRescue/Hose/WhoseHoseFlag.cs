namespace Mobbi.FireRescue;

/// <summary>A flag that has another colour in each level.</summary>
sealed class WhoseHoseFlag : WhoseHoseSpinnyTarget
{
    static readonly Tint yellow = new Colour(255, 235, 4);

    public Tint flagColor1 = yellow, flagColor2 = yellow, flagColor3 = yellow;
    public KiroPlasticMaterial flagMat = null!;

    Tint[] allFlagColors = [];
    int colorIndex;
    Quaternion originalRotation;

    public override void Init()
    {
        base.Init();
        Transform.Rotation = originalRotation;
        flagMat.Color = allFlagColors[colorIndex];
        colorIndex = (colorIndex + 1) % allFlagColors.Length;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        originalRotation = Transform.Rotation;
        allFlagColors = [flagColor1, flagColor2, flagColor3];
        allFlagColors.Shuffle();
    }
}
