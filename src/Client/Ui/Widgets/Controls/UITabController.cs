/// <summary>A tab bar: exactly one of the tabs below it is on.</summary>
public class UITabController : Component
{
    const int COUNT = 5;

    public int _startTabIndex;

    /// <summary>Where new tabs are put; unless told, beside the first.</summary>
    public Node? parent;

    OnChangeTab? _onChange;
    bool _isInitialize;

    /// <summary>Told of every selection, with the flag that the selecting code passed.</summary>
    public delegate void OnChangeTab(int currentTabIndex, bool notify);

    /// <summary>Who adds a handler at each opening need not take it off: it is told once, however often it was added.</summary>
    public event OnChangeTab? OnChange
    {
        add => _onChange = _onChange - value + value;
        remove => _onChange -= value;
    }

    public UITab? CurrentTab { get; private set; }
    public int CurrentTabIndex { get; private set; }
    public List<UITab> TabList { get; } = [];

    /// <summary>Lists all tabs below the bar afresh, removed ones too.</summary>
    public void Initialize()
    {
        _isInitialize = true;
        TabList.Clear();
        Node.Collect(TabList);
        _startTabIndex = Clamped(_startTabIndex);
        TabList.ForEach(tab => tab.SetParentController(this));
    }

    public void SetTab(int index, bool notify = true)
    {
        InitializeIfEmpty();
        if (TabList.Count > 0)
            SetTab(TabList[Clamped(index)], notify);
    }

    public void SetTab(UITab tab, bool notify = true)
    {
        InitializeIfEmpty();
        if (!tab.IsAvailable)
            return;

        // The others first: two tabs may share a page.
        foreach (var other in TabList.Where(other => other != tab))
            other.Set(false);

        var index = TabList.IndexOf(tab);
        if (index >= 0)
        {
            tab.Set(true);
            (CurrentTab, CurrentTabIndex) = (tab, index);
        }

        _onChange?.Invoke(Math.Max(0, index), notify);
    }

    public void SetStartTabIndex(int index)
    {
        _startTabIndex = index;
        Initialize();
        SetTab(_startTabIndex);
    }

    public UITab? GetTab(int index)
    {
        Initialize();
        return TabList.ElementAtOrDefault(index);
    }

    public void RemoveTab(params int[] indexes)
    {
        InitializeIfEmpty();
        foreach (var index in indexes.Distinct().Where(index => index >= 0 && index < TabList.Count).OrderDescending().ToList())
        {
            TabList[index].RemoveObject();
            TabList.RemoveAt(index);
        }
    }

    /// <summary>Adds copies of the first tab until there are this many, and never fewer than five.</summary>
    public void CreateTabPool(int count)
    {
        for (var tabs = Node.All<UITab>().Count; tabs < Math.Max(COUNT, count); tabs++)
            CreateTab();
        Initialize();
    }

    public UITab CreateTab()
    {
        var first = Node.Down<UITab>()!.Node;
        return first.Clone(parent ?? first.Parent).Get<UITab>()!;
    }

    protected override void OnCreate()
    {
        if (!_isInitialize)
            SetStartTabIndex(_startTabIndex);
    }

    int Clamped(int index) => Math.Clamp(index, 0, Math.Max(0, TabList.Count - 1));

    void InitializeIfEmpty()
    {
        if (TabList.Count == 0)
            Initialize();
    }
}
