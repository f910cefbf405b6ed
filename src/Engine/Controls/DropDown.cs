using Pemko.Engine.Drawing;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;
using Pemko.Engine.Text;

namespace Pemko.Engine.Controls;

/// <summary>Shows one of several texts, and all of them in a list when pressed. The open list is the child "Dropdown List".</summary>
public sealed class DropDown : Selectable, IPointerClick
{
    public const string ListName = "Dropdown List";

    /// <summary>Above everything that a screen lifts.</summary>
    const int ListOrder = 1000;

    /// <summary>Whoever presses everything twice wants the list open, too.</summary>
    const double TwiceSeconds = .6;

    SceneObject? list, wall;
    double pressed = double.MinValue;
    int value;

    public DropDown() => Press = PressLook.Soft;

    public List<string> Options
    {
        get;
        set
        {
            field = value;
            Show();
        }
    } = [];

    /// <summary>Shows the chosen text.</summary>
    public Label? Caption { get; set; }

    /// <summary>The hidden pattern of the list; the first button in it, with its label, is the pattern of a row.</summary>
    public SceneObject? List { get; set; }

    /// <summary>Told with the number of the text that is chosen now, whoever chose it.</summary>
    public event Action<int>? Changed;

    public event Action? Opened;
    public event Action? Closed;

    public int Value
    {
        get => value;
        set
        {
            int allowed = Math.Clamp(value, 0, Options.Count > 0 ? Options.Count - 1 : int.MaxValue);
            bool changes = this.value != allowed;
            this.value = allowed;
            Show();
            if (changes && IsCreated) Changed?.Invoke(allowed);
        }
    }

    public bool IsOpen => list.Exists();

    public void OnPointerClick(PointerData pointer)
    {
        if (!Interactable) return;
        pressed = World.Clock.RealNow;
        Open();
    }

    public void Open()
    {
        if (IsOpen || !IsUsable || !List.Exists()) return;
        wall = MakeWall();
        list = List.Copy(Object);
        list.Name = ListName;
        Lift(list, ListOrder + 1);
        FillRows(list);
        list.Active = true;
        Opened?.Invoke();
    }

    public void Close()
    {
        if (!IsOpen) return;
        list!.Destroy();
        wall?.Destroy();
        list = wall = null;
        pressed = double.MinValue;
        Closed?.Invoke();
        if (IsUsable) Select();
    }

    private protected override void OnSubmit() => Open();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Show();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    void Show()
    {
        if (Caption.Exists()) Caption.Text = value < Options.Count ? Options[value] : "";
    }

    void FillRows(SceneObject open)
    {
        var pattern = open.GetInChildren<Button>(includeHidden: true).First().Object;
        for (int i = 0; i < Options.Count; i++)
        {
            var row = pattern.Copy();
            row.Name = Options[i];
            row.Active = true;
            if (row.GetInChildren<Label>(includeHidden: true).FirstOrDefault() is { } label) label.Text = Options[i];
            int number = i;
            row.Need<Button>().Clicked += () => Choose(number);
        }
        pattern.DestroyNow();
    }

    void Choose(int number)
    {
        Close();
        Value = number;
    }

    /// <summary>A press beside the open list closes it and does nothing else.</summary>
    SceneObject MakeWall()
    {
        var wall = new SceneObject("Wall", Object.GetInParents<Layer>()?.Object) { IsGuest = true };
        wall.SizeDelta = World.View.CanvasSize * 2;         // a popup is smaller than the screen
        wall.Add<TouchArea>();
        wall.Add<Button>().Clicked += () =>
        {
            if (World.Clock.RealNow - pressed > TwiceSeconds) Close();
        };
        Lift(wall, ListOrder);
        return wall;
    }

    static void Lift(SceneObject o, int order)
    {
        o.GetOrAdd<SubCanvas>().Order = order;
        if (o.Get<TouchReceiver>() == null) o.Add<TouchReceiver>();
    }
}
