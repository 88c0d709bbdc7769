namespace Mobbi.FamilyCamping;

/// <summary>
/// Base class for members of the family on the canoe trip and at the pool. They show emotions for longer than other people.
/// </summary>
public class FC_Human : DraggableHuman
{
    public override void Happy() => React("Happy", .3f, HumanExpression.Excited, 3);

    public override void Laugh() => React("Laugh", .3f, HumanExpression.Laughing2, 3);

    public override void Fart() => React("Fart", .3f, HumanExpression.EmbarrassedRed, 2.5f);
}
