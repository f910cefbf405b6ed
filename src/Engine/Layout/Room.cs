using Pemko.Engine.Scene;

namespace Pemko.Engine.Layout;

/// <summary>The room that an object asks for along one axis: 0 is the width, 1 the height.</summary>
readonly record struct Room(float Min, float Preferred, float Flexible)
{
    /// <param name="width">The width that it gets, when its height is asked for; 0 for any.</param>
    internal static Room Of(SceneObject o, int axis, float width = 0)
    {
        var element = o.Get<LayoutElement>();
        if (element is not { IsRunning: true }) return new(0, Content(o, axis, width), 0);
        float preferred = element.PreferredSize[axis], min = element.MinSize[axis];
        return new(min, Math.Max(min, preferred >= 0 ? preferred : Content(o, axis, width)), element.Flexible[axis]);
    }

    static float Content(SceneObject o, int axis, float width)
    {
        float most = -1;
        var components = o.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is IPreferredSize content && components[i].IsRunning) most = Math.Max(most, content.Measure(width)[axis]);
        return most >= 0 ? most : o.Size[axis];
    }
}
