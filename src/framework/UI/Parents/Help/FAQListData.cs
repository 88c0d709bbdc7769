namespace Mobbi.UI;

/// <summary>What parents often ask, in this order.</summary>
public class FAQListData : IShared
{
    public List<FAQItem> FAQs = [];

    public void EachItem(Action<FAQItem> action) => FAQs.ForEach(action);
}
