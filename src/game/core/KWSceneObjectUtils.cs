namespace Velmora.Game.Core;

/// <summary>Shows and hides things, whether they exist or not.</summary>
public static class KWSceneObjectUtils
{
    public static void Show(Node? node) => Toggle(node, true);
    public static void Hide(Node? node) => Toggle(node, false);
    public static void Show(Component? component) => Toggle(component, true);
    public static void Hide(Component? component) => Toggle(component, false);
    public static void Show(params IEnumerable<Node?>? nodes) { foreach (var node in nodes ?? []) Show(node); }
    public static void Hide(params IEnumerable<Node?>? nodes) { foreach (var node in nodes ?? []) Hide(node); }
    public static void Show(params IEnumerable<Component?>? components) { foreach (var component in components ?? []) Show(component); }
    public static void Hide(params IEnumerable<Component?>? components) { foreach (var component in components ?? []) Hide(component); }

    public static void Show(Picture? image, Sprite picture)
    {
        if (!image.Exists) return;
        image.Sprite = picture;
        image.Active = true;
    }

    /// <returns>Whether it is switched on now; what does not exist never is.</returns>
    public static bool Toggle(Node? node) => node.Exists && Toggle(node, !node.Active);
    public static bool Toggle(Component? component, bool state) => component.Exists && Toggle(component.Node, state);

    public static bool Toggle(Node? node, bool state)
    {
        if (!node.Exists) return false;
        return node.Active = state;
    }
}
