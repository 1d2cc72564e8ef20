using System.Numerics;

namespace Engine.Widgets;

/// <summary>Measures whole groups of widgets.</summary>
public static class Measuring
{
    extension(Node node)
    {
        /// <summary>
        /// From this node's space to another's, by way of the nearest node above both. The world would not do:
        /// a window that opens from scale 0 has no inside there.
        /// </summary>
        public Matrix3x2 MatrixTo(Node other)
        {
            Matrix3x2 up = Matrix3x2.Identity;
            Node? common = node;
            while (common != null && !other.IsBelow(common))
            {
                up *= common.LocalMatrix;
                common = common.Parent;
            }
            Matrix3x2 down = Matrix3x2.Identity;
            for (Node? at = other; at != null && at != common; at = at.Parent)
                down *= at.LocalMatrix;
            return Matrix3x2.Invert(down, out Matrix3x2 inverse) ? up * inverse : up;
        }

        /// <summary>The rectangle around all widgets of this node and below it, in another node's space or its own.</summary>
        public Rect WidgetBounds(Node? relativeTo = null, bool hidden = false)
        {
            Rect all = default;
            Matrix3x2 matrix = relativeTo == null ? Matrix3x2.Identity : node.MatrixTo(relativeTo);
            Measure(node, matrix, hidden, ref all);
            return all;
        }
    }

    private static void Measure(Node node, in Matrix3x2 matrix, bool hidden, ref Rect all)
    {
        if (node.Get<Widget>() is { } widget && !widget.Box.IsEmpty)
            all = all.Join(widget.Box.Through(matrix));
        IReadOnlyList<Node> children = node.Children;
        for (int i = 0; i < children.Count; i++)
        {
            if (hidden || children[i].Active)
                Measure(children[i], children[i].LocalMatrix * matrix, hidden, ref all);
        }
    }
}
