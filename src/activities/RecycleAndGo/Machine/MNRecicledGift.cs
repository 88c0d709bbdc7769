using SlotType = Mobbi.RecycleAndGo.MNSceneController.SlotType;

namespace Mobbi.RecycleAndGo;

/// <summary>Component for a gift that the recycling machine makes from a combination of bricks.</summary>
public class MNRecicledGift : BaseProp
{
    /// <summary>Contents of the recycling machine's slots from which the gift is made, in any order.</summary>
    public SlotType[] slotsSequence = [];

    public GiftType type;

    public enum GiftType
    {
        None, Balloon, BeeHive, GreenPresent, Flag, SparklyStar, Teddy, Camera, Carrots, Flower, PineTree, PineApple, Pizza, Radio,
        BluePresent, Suitcase, Teapot, Trophy,
    }

    /// <summary>Returns whether the chosen slot types are exactly the ones that make this gift, in any order.</summary>
    public bool IsMadeOf(IEnumerable<SlotType> chosen) => chosen.Order().SequenceEqual(slotsSequence.Order());
}
