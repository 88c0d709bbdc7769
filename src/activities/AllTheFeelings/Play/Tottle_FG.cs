namespace Mobbi.FeelingGood;

/// <summary>Small figure beside the stage.</summary>
public sealed class Tottle_FG : SkittishTottle;
