/*
 * A choice of two, in which Is is the default value.
 */
namespace Figwick.Core;

public enum IsOrNot { Is, IsNot }
