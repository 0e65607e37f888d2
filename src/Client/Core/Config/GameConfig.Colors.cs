public partial class GameConfig
{
    /// <summary>
    /// Given in fractions of 1, unlike the byte values below. Its green of 0.56 is about 143 of
    /// 255, so it is a darker orange than ORANGECOLOR with 174, and the two are not
    /// interchangeable.
    /// </summary>
    public static readonly Color orange = new(1, 0.56f, 0, 1);

    /// <summary>
    /// Item levels one to three go from light grey through orange to purple.
    /// </summary>
    public static readonly Color ItemLevel1Color = Color.FromBytes(219, 219, 219);
    public static readonly Color ItemLevel2Color = Color.FromBytes(255, 166, 40);
    public static readonly Color ItemLevel3Color = Color.FromBytes(210, 40, 255);

    public static readonly Color ORANGECOLOR = Color.FromBytes(255, 174, 0);
    /// <summary>
    /// Equal to NORMALCOLOR below but a field of its own, so changing one leaves the other as it
    /// is.
    /// </summary>
    public static readonly Color SKYBLUECOLOR = Color.FromBytes(0, 174, 255);
    public static readonly Color GOLDCOLOR = Color.FromBytes(255, 190, 0);
    public static readonly Color GEMCOLOR = Color.FromBytes(198, 0, 255);
    public static readonly Color BETTERYCOLOR = Color.FromBytes(0, 255, 228);
    public static readonly Color XCOINCOLOR = Color.FromBytes(200, 255, 70);
    /// <summary>
    /// A yellowish green for a rise, set against pure red for a fall.
    /// </summary>
    public static readonly Color STATUP = Color.FromBytes(190, 255, 0);
    public static readonly Color STATDOWN = Color.FromBytes(255, 0, 0);

    /// <summary>
    /// One colour for each rarity, from basic up to legend. Each has a partner of the same name
    /// with _STRONG, so a new rarity needs both.
    /// </summary>
    public static readonly Color BASICCOLOR = Color.FromBytes(178, 178, 178);
    public static readonly Color NORMALCOLOR = Color.FromBytes(0, 174, 255);
    public static readonly Color RARECOLOR = Color.FromBytes(215, 142, 19);
    public static readonly Color EPICCOLOR = Color.FromBytes(201, 137, 255);
    public static readonly Color LEGENDCOLOR = Color.FromBytes(201, 17, 17);

    /// <summary>
    /// The more vivid set: basic rises from 178 to 194 and legend becomes pure red, while normal is
    /// the same in both.
    /// </summary>
    public static readonly Color BASICCOLOR_STRONG = Color.FromBytes(194, 194, 194);
    public static readonly Color NORMALCOLOR_STRONG = Color.FromBytes(0, 174, 255);
    public static readonly Color RARECOLOR_STRONG = Color.FromBytes(255, 174, 0);
    public static readonly Color EPICCOLOR_STRONG = Color.FromBytes(168, 0, 255);
    public static readonly Color LEGENDCOLOR_STRONG = Color.FromBytes(255, 0, 0);

    /// <summary>
    /// The fourth byte is the opacity: 204 of 255 is 80 percent.
    /// </summary>
    public static readonly Color COMPLETE_BACK_BLUE = Color.FromBytes(0, 126, 255, 204);
    public static readonly Color COMPLETE_TITLE_BLUE = Color.FromBytes(0, 240, 255);
    public static readonly Color COMPLETE_BACK_PINK = Color.FromBytes(170, 0, 255, 204);
    public static readonly Color COMPLETE_TITLE_PINK = Color.FromBytes(255, 0, 252);
    public static readonly Color PROGRESS_BACK_COMMON = Color.FromBytes(0, 0, 0, 204);
    /// <summary>
    /// The blue of COMPLETE_BACK_BLUE at 76 of 255, about 30 percent, so work in progress looks
    /// fainter than work completed.
    /// </summary>
    public static readonly Color PROGRESS_BACK_BLUE = Color.FromBytes(0, 126, 255, 76);
    public static readonly Color PROGRESS_BACK_PINK = Color.FromBytes(170, 0, 226, 76);
    public static readonly Color PROGRESS_TITLE_COMMON = Color.FromBytes(255, 255, 255);
    public static readonly Color PROGRESS_CONTENT_COMMON = Color.FromBytes(190, 190, 190);
    public static readonly Color PROGRESS_CONTENT_BLUE = Color.FromBytes(0, 210, 255);
    public static readonly Color PROGRESS_CONTENT_PINK = Color.FromBytes(229, 0, 226);
    /// <summary>
    /// The same black as PROGRESS_BACK_COMMON; the finished state differs by its text, where title
    /// and content share one mid grey.
    /// </summary>
    public static readonly Color FINISHED_BACK = Color.FromBytes(0, 0, 0, 204);
    public static readonly Color FINISHED_TITLE = Color.FromBytes(127, 127, 127);
    public static readonly Color FINISHED_CONTENT = Color.FromBytes(127, 127, 127);
}
