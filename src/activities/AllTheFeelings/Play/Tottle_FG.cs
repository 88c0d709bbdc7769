namespace Mobbi.FeelingGood;

/// <summary>A figure beside the stage.</summary>
public sealed class Tottle_FG : SkittishTottle;
