namespace Shared.Marks;

/// <summary>Tables may leave this column out. All others must be there, so that a slip of the pen is noticed.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SparseAttribute : Attribute;
