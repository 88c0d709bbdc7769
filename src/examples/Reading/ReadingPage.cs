namespace Toybox.Examples;

/// <summary>A page of a picture book to scroll through, in the language that the child's parents choose.</summary>
sealed class ReadingPage : Component
{
    public UiScroll? scroll;
    public UiLabel? title, story;
    public UiImage? progress;
    public UiToggle[] languages = [];

    static readonly (string Title, string Story)[] texts =
    [
        ("The red tractor",
            "The little <b>red tractor</b> woke up before the sun. “Good morning!” it hummed, and its lamps blinked twice.\n\n"
            + "Today the hens had lost an egg. It was <color=#1F64C4>blue</color>, round and still warm. The tractor looked behind the barn, under the hay "
            + "and between the pumpkins. No egg!\n\n"
            + "Then something tickled its seat. <b>Crack!</b> Out came a beak, two wings and a very small “peep”.\n\n"
            + "“So that is where you were,” laughed the tractor, and drove home as slowly as it could."),
        ("الجرّار الأحمر",
            "استيقظ <b>الجرّار الأحمر</b> الصغير قبل الشمس. «صباح الخير!» قالها بهدوء، ورمشت مصابيحه مرّتين.\n\n"
            + "اليوم أضاعت الدجاجات بيضة. كانت <color=#1F64C4>زرقاء</color> ومستديرة ودافئة. بحث الجرّار خلف الحظيرة وتحت القشّ وبين 12 قرعة. لا بيضة!\n\n"
            + "ثم دغدغه شيء على المقعد. <b>طَق!</b> خرج منقار وجناحان وصوت صغير جدًّا.\n\n"
            + "ضحك الجرّار وقال: «إذن كنتَ هنا»، وعاد إلى البيت ببطء شديد."),
        ("红色小拖拉机",
            "<b>红色小拖拉机</b>起得比太阳还早。“早上好！”它轻轻地说，车灯眨了两下。\n\n"
            + "今天，母鸡们丢了一个蛋。那个蛋是<color=#1F64C4>蓝色</color>的，圆圆的，还很暖和。小拖拉机找了谷仓后面、干草下面，还有12个南瓜中间。没有蛋！\n\n"
            + "忽然，座位上痒痒的。<b>咔嚓！</b>先出来一张小嘴，再出来两只翅膀，最后是一声小小的“叽”。\n\n"
            + "“原来你在这里呀！”小拖拉机笑了，慢慢地开回了家。"),
    ];

    protected override void OnStarted()
    {
        for (int i = 0; i < languages.Length; i++)
        {
            int language = i;
            languages[i].Changed += isOn =>
            {
                if (isOn) Show(language);
            };
        }
        scroll!.Moved += position => progress!.Filled = 1 - position.Y;
        Show(Array.FindIndex(languages, toggle => toggle.IsOn));
    }

    public void TurnPage(int way)
    {
        int now = Array.FindIndex(languages, toggle => toggle.IsOn);
        languages[(now + way + languages.Length) % languages.Length].IsOn = true;
    }

    void Show(int language)
    {
        (title!.Text, story!.Text) = texts[language];
        story.Align = story.Text[^2] > 0x600 && story.Text[^2] < 0x700 ? Align.UpperRight : Align.UpperLeft;
        scroll!.Content!.Rebuild();
        scroll.Position = Vector2.One;
    }
}
