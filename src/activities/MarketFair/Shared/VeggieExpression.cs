namespace Mobbi.MarketFair;

/// <summary>The printed face of a vegetable or a bee. An X stands for shut eyes.</summary>
public class VeggieExpression : MobbiHumanFace
{
    public static readonly Vector3
        BrickDefault = HumanExpression.Smiling, Smiling = HumanExpression.Happy, SmilingX = HumanExpression.Pleased,
        Surprised = HumanExpression.Surprised, SurprisedX = HumanExpression.Singing,
        Laughing = HumanExpression.Excited, LaughingX = HumanExpression.Laughing;
}
