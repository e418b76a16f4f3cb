/*
 * Registers a builder for each kind of mark and notice under a fixed number. A builder runs when
 * its template is made, not at registration, and starts with Root, which ties the object to its
 * pool. Texts that differ from use to use are built empty, to be filled by whoever takes the
 * object.
 */
namespace Quorvane.Core;

/// <summary>The pooled marks and notices of the interface.</summary>
public static class UiTemplates
{
    /// <summary>
    /// Each number is both the key of a template and the id in its object's ObjectPool, so a
    /// builder must pass Root the number it is registered under.
    /// </summary>
    public const int PointingHand = 90006, AttentionDot = 90014, NewTag = 90015, RisingText = 90016, Toast = 90030, Notice = 90035, ColoredNotice = 90037;

    /// <summary>In front of boards and bars.</summary>
    public const float NoticeDepth = -40;

    [Registers]
    static void Register()
    {
        Templates.Add(PointingHand, () =>
        {
            var root = Root(PointingHand, "Hand");
            root.Add<GuidingHand>();
            return root;
        });
        Templates.Add(AttentionDot, () =>
        {
            var root = Root(AttentionDot, "Dot");
            root.Add<Sub_Object>();
            var dot = root.Add<Sprite>();
            dot.Art = Assets.Get<Art>("ui/dot");
            dot.Size = new Vector2(0.8f);
            root.Add<Pulse>();
            return root;
        });
        Templates.Add(NewTag, () =>
        {
            var root = Root(NewTag, "New");
            root.Add<Sub_Object>();
            root.Sliced(0, 0, 1, 0.5f, "ui/button-red");
            root.Text(0, 0.01f, "txt_new", TextStyles.ButtonRed, 2.8f, 0.8f);
            return root;
        });
        Templates.Add(RisingText, () =>
        {
            var root = Root(RisingText, "Rising Text", 0);
            // Lives for 1 and rises by 1.2; the toast and the notices set only a life and keep the
            // component's own rise.
            var text = root.Add<FloatingText>();
            (text.life, text.rise) = (1, 1.2f);
            root.Text(0, 0, "", TextStyles.OnBar, 3.9f);
            return root;
        });
        Templates.Add(Toast, () =>
        {
            var root = Root(Toast, "Toast", 1);
            root.Add<FloatingText>().life = 3;
            var holder = root.Group(0, 0, "Holder");
            holder.Sliced(0, 0, 8, 1.7f, "ui/toast");
            holder.Text(0.4f, 0.33f, "", TextStyles.Heading, 4, 6.4f);
            holder.Text(0.4f, -0.33f, "", TextStyles.Body, 3.6f, 6.4f);
            holder.Icon(-3.3f, 0, "menu/check", 0.9f);
            return root;
        });
        Templates.Add(Notice, () => OneLine(Notice));
        Templates.Add(ColoredNotice, () => OneLine(ColoredNotice));
    }

    /// <summary>
    /// Shared by both notices, which are built alike and differ only in their id.
    /// </summary>
    static SceneObject OneLine(int id)
    {
        var root = Root(id, "Notice", 1);
        root.Add<FloatingText>().life = 2.8f;
        root.Sliced(0, 0, 10.5f, 1.2f, "ui/panel");
        // The frame is 0.2 larger than the panel both ways, so 0.1 of it shows on each side.
        root.Sliced(0, 0, 10.7f, 1.4f, "ui/select");
        root.Text(0, 0, "", TextStyles.Body, 4, 9.8f);
        return root;
    }

    static SceneObject Root(int id, string name, int? group = null)
    {
        var root = new SceneObject(name) { Layer = Layer.UI };
        root.Add<ObjectPool>().id = id;
        // Null and 0 differ: without an order there is no SortGroup, while 0 adds one with order
        // 0, as for the rising text.
        if (group is { } order)
            root.Add<SortGroup>().Order = order;
        return root;
    }
}
