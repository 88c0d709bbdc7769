namespace Mobbi.FamilyCamping;

/// <summary>Base class for family members on the canoe trip and at the pool. They show emotions for longer than other people.</summary>
public class FC_Human : DraggableHuman
{
    public override void Happy() => React("Happy", HumanExpression.Excited, seconds: 3);

    public override void Laugh() => React("Laugh", HumanExpression.Laughing2, seconds: 3);

    public override void Fart() => React("Fart", HumanExpression.EmbarrassedRed, seconds: 2.5f);
}
