namespace Mobbi.MarketFair;

/// <summary>Printed face of a vegetable or a bee. The eyes are closed in expressions whose names end in X.</summary>
public class VeggieExpression : MobbiHumanFace
{
    public static readonly Vector3 BrickDefault = HumanExpression.Smiling;
    public static readonly Vector3 Smiling = HumanExpression.Happy;
    public static readonly Vector3 SmilingX = HumanExpression.Pleased;
    public static readonly Vector3 Surprised = HumanExpression.Surprised;
    public static readonly Vector3 SurprisedX = HumanExpression.Singing;
    public static readonly Vector3 Laughing = HumanExpression.Excited;
    public static readonly Vector3 LaughingX = HumanExpression.Laughing;
}
