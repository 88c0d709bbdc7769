namespace Mobbi.AtTheVet;

/// <summary>Component for the head of the vet in the yard, who always looks straight ahead.</summary>
sealed class TottleHeadDoctor_AVET : TottleHead
{
    public override bool CanLookAround
    {
        get => false;
        set => base.CanLookAround = value;
    }
}
